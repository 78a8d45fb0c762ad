namespace Wendlow;

/// What a full passport page brings, under a check mark once the player has had it.
public sealed class PassportRewardView : EconomyItemView
{
    public PassportRewardView(PassportLooks looks)
    {
        Size = new(88);
        VisualsHandle = looks.Rewards;
        IconImage = new() { Solid = false, DieCut = true, Margins = new(8, 0, 8, 16) };
        AmountText = new() { Style = Fonts.Number.At(38).In(SKColors.White, Hues.Ink), Anchor = Anchor.Bottom };
        Children = [IconImage, AmountText, CompletionCheckmark];
    }

    public CheckMark CompletionCheckmark { get; } = new() { Anchor = Anchor.At(0.85f, 0.8f), Pivot = new(0.5f), Size = new(56), Active = false };

    /// Of a bundle there is room for the first thing.
    public void ShowFirstOf(IItemFactory bundle) => Init(((IBundleItem)bundle.Create(1)).ChildItems.First());
}
