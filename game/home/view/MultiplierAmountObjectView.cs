namespace Wendlow;

/// Rises over the roll button for a moment when the player has chosen another multiplier.
public sealed class MultiplierAmountObjectView : Node2D
{
    const float Lifetime = 1.2f, Fade = 0.35f;

    static readonly VertexGradient MaxGradient = new(Hues.Gold.Pale(0.5f), Hues.Gold), DefaultGradient = new(SKColors.White, Hues.Sand);

    readonly Label _amount = new() { Align = Align.Center, Anchor = Anchor.FillTop, Height = 170 };
    readonly Label _allRewards = new() { Text = Terms.Get("Home/AllRewards"), Align = Align.Center, Anchor = Anchor.FillBottom, Height = 70 };

    public MultiplierAmountObjectView() => Children = [_amount, _allRewards];

    public void Init(int amount, bool isMax)
    {
        var gradient = isMax ? MaxGradient : DefaultGradient;
        _amount.Style = gradient.On(Fonts.Prize.At(150));
        _allRewards.Style = gradient.On(Fonts.Prize.At(50));
        _amount.Markup = $"<size=70%>x</size>{amount}";
        Scale = new(0.4f);
        this.ScaleTo(1, 0.25f, Ease.OutBack);
        this.ShiftTo(new(0, 260), Lifetime, Ease.OutQuad);
        this.FadeTo(0, Fade, delay: Lifetime - Fade);
        Destroy(after: Lifetime);
    }
}
