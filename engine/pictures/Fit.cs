namespace Engine;

/// What becomes of a picture in a rectangle of another shape.
public enum Fit
{
    /// As large as it fits in whole.
    Inside,
    /// Fills the rectangle; what sticks out is cut off.
    Cover,
    Stretch,
}
