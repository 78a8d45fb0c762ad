namespace Engine;

/// Where things stand on the axis that a row, column or text leaves open.
public enum Align
{
    Start,
    Center,
    End,
    /// As large as the room; what has a size of its own stands in the middle.
    Stretch,
}
