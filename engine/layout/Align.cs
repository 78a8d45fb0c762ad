namespace Engine;

/// Where things stand on the axis that a row, column or text leaves open.
public enum Align
{
    Start,
    Center,
    End,
    Stretch,
}
