namespace Wendlow;

/// Base of the popups that host sections.
public abstract class SectionPopupView : DOTweenViewPopupAnimation
{
    /// For the sections that have no place of their own.
    public Node2D ViewContainer { get; } = new Column(Gaps.M);

    public IReadOnlyList<TypedViewContainers> TypedViewContainers { get; init; } = [];
    public Button CloseButton => Popup.Close;

    public Node GetViewContainer(string typeName) => TypedViewContainers.FirstOrDefault(it => it.TypeName == typeName)?.Container ?? ViewContainer;
}

/// The place of the section that has this name.
public sealed record TypedViewContainers(string TypeName, Node? Container);
