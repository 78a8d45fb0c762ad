namespace Vistrel;

public sealed class EmptyTabView : AnimationView;
