#pragma once

// When something happened, as it was kept: 0 is never. So is a time that lies ahead, which comes
// from a clock that was wrong; nobody should wait until it has come. Minutes don't count: the
// device's clock and the server's may differ by as much.
double keptTime(double time, double now);
