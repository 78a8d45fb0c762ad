namespace Wendlow;

/// The stage on which the card of a new level is presented, with a word on what it is good for.
sealed class ReachedLevelView : Node2D
{
    const float Enlarged = 2, Move = 0.5f;

    readonly Cover _cover = new();
    readonly Rays _rays = new() { Anchor = Anchor.Center, Size = new(1700) };
    readonly Ribbon _title = new() { Anchor = Anchor.Center, Offset = new(0, 340), Height = 128, Tone = Hues.Gold };
    readonly Label _text = new()
    {
        Style = Fonts.Heading.In(SKColors.White, Hues.Ink),
        Anchor = Anchor.Center,
        Pivot = new(0.5f, 1),
        Offset = new(0, -250),
        Width = 900,
        Align = Align.Center,
        Wrap = true,
    };

    public ReachedLevelView()
    {
        Active = false;
        Children = [_cover, _rays, _title, _text, Spot];
    }

    /// Where the card of the level lies. It grows with this place.
    public Node2D Spot { get; } = new() { Anchor = Anchor.Center, Size = Vector2.Zero };

    public void Open(int tierIndex, TierReward rewards)
    {
        _title.Text = Terms.Format("Levels/Reached", tierIndex + 1);
        _text.Text = Terms.OrText(rewards.Rewards.FirstOrDefault()?.ItemConfig.ItemVisualConfigs.FirstOrDefault()?.Description ?? "");
        Active = true;
        this.Play(new Clip("Highlight", Move).Track(0, Move, Raise, 0, 1, Ease.InOutSine));
        LayoutNow();
    }

    public void Dim() => this.Play(new Clip("Return", Move).Track(0, Move, Raise, 1, 0, Ease.InOutSine));

    void Raise(float way)
    {
        foreach (var part in (ReadOnlySpan<Node2D>)[_cover, _rays, _title, _text])
            part.Alpha = way;
        _title.Unfolded = way;
        Spot.Scale = new(Calc.Mix(1, Enlarged, way));
    }
}
