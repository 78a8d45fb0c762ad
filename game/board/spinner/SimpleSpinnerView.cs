namespace Wendlow;

/// A wheel of cash prizes before the dimmed board.
public sealed class SimpleSpinnerView : AnimationView
{
    readonly Cover _cover = new();
    readonly Row _prize = new(Gaps.S)
    {
        Anchor = Anchor.Center,
        Offset = new(0, -560),
        Height = 140,
        Children = [new Image(Icons.Cash) { DieCut = true, Solid = false, Size = new(120) }],
    };
    readonly Label _amount = new() { Style = Fonts.Title.At(110).In(SKColors.White, Hues.Ink) };
    readonly Particles _money = new(Bursts.Money) { Anchor = Anchor.Center, Offset = new(0, 60) };

    public SimpleSpinnerView()
    {
        _prize.Add(_amount);
        Children = [_cover, new Ribbon(Terms.Get("SpinTheWheel")) { Anchor = Anchor.Center, Offset = new(0, 690) }, Spinner, _prize, _money];
        ShowClip = new Clip("Show", 0.3f).Track(0, 0.2f, alpha => Alpha = alpha, 0, 1).Track(0, 0.3f, size => Spinner.Scale = new(size), 0.4f, 1, Ease.OutBack);
        HideClip = new Clip("Hide", 0.2f).Track(0, 0.2f, alpha => Alpha = alpha, 1, 0).Track(0, 0.2f, size => Spinner.Scale = new(size), 1, 0.4f, Ease.InBack);
    }

    public WheelItemSpinner Spinner { get; } = new() { Anchor = Anchor.Center, Offset = new(0, 60), Size = new(900) };

    public void Init(IReadOnlyList<IEconomyItem> items)
    {
        Spinner.Init(items);
        _prize.Scale = Vector2.Zero;
    }

    public void Celebrate(IEconomyItem prize)
    {
        _amount.Text = $"+{prize.Amount.GetPrettyNumber()}";
        _prize.ScaleTo(1, 0.3f, Ease.OutBack);
        _money.Play();
    }
}
