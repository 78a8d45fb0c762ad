namespace Wendlow;

/// A stamp that can be looked at closely.
public interface IInspectable
{
    /// Looks the same, but follows no balance.
    Node2D Copy();
}
