"""The generator of the sample content."""
