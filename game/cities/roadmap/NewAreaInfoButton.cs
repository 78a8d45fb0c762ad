namespace Wendlow;

/// Keeps the one button that tells of a new part of the world. Whoever has something to tell shows it; today nobody has.
public sealed class NewAreaInfoButton : MonoSingleton<NewAreaInfoButton>
{
    public NewAreaInfoButton() => Add(InfoButton);

    public Button InfoButton { get; } = new MarkButton(Mark.Help) { Anchor = Anchor.Right, Offset = new(-Gaps.L, 0), Active = false };
}
