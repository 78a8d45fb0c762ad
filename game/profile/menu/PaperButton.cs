namespace Wendlow;

/// A quiet button that carries whatever is put on it.
public class PaperButton(params Node2D[] content) : SlabButton(Hues.Paper, Radii.Cell, 8, content);
