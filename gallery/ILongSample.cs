namespace Gallery;

/// A sample that plays for a while before there is something to see.
interface ILongSample
{
    /// When its picture is taken.
    float Seconds { get; }
}
