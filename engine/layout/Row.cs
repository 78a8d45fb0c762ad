namespace Engine;

/// From left to right; what is lower than the row stands in its middle.
public class Row(float gap = 0) : Line(down: false, gap, Align.Center);
