namespace Wendlow;

/// The shelf of the shop that says whom she supports.
public sealed class SupportACreatorShopView : View
{
    public SupportACreatorShopView()
    {
        var heart = new Image(Icons.Favourite) { DieCut = true, Solid = false, Size = new(110) };
        SupportActiveStateChanger = CreatorSupport.LookOf(SupportButton);
        Add(new Card { Tone = Hues.Night, Children = [new Row(Gaps.M) { Children = [heart, DescriptionText, SupportButton] }] });
    }

    /// Enter never presses it: it is not what she has come for.
    public PushButton SupportButton { get; } = new(Terms.Get("Creators/Support")) { Size = new(310, 104), Spends = true };

    public Label DescriptionText { get; } = new() { Style = Fonts.Body.In(SKColors.White), Wrap = true, Grow = 1 };
    public BoolStateChanger SupportActiveStateChanger { get; }
}
