namespace Engine;

/// From top to bottom; what has no width of its own fills the column.
public class Column(float gap = 0) : Line(down: true, gap, Align.Stretch);
