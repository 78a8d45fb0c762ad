namespace Vistrel;

/// A page with nothing on it.
public sealed class EmptyTabView : AnimationView;
