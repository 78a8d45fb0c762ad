namespace Engine;

/// From left to right; a child that is less high than the row stands halfway up.
public class Row(float gap = 0) : Line(down: false, gap, Align.Center);
