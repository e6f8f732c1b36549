"""For titles whose pictures also come in forms that multiply."""


def in_forms(counts, naming, forms=None):
    """Each picture with its count, and after it its rare `forms`, {multiplier: count}. `naming` takes picture and multiplier."""
    rows = {}
    for name, count in counts.items():
        rows |= {name: count} | {naming.format(name, factor): rare for factor, rare in (forms or {2: 0.4, 3: 0.2, 5: 0.2}).items()}
    return rows
