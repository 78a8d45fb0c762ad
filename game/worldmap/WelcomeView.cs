namespace Wendlow;

/// Greets whoever comes to a city for the first time: its name in large letters below the landmark, and confetti.
public sealed class WelcomeView : Node2D
{
    readonly Label _welcome = new()
    {
        Text = Terms.Get("WorldMap/Welcome"),
        Style = Fonts.Title.At(62).In(SKColors.White, Hues.Ink),
        Align = Align.Center,
        Anchor = Anchor.Bottom,
        Offset = new(0, 330),
        Width = 1000,
    };
    readonly BigHeaderText _name = new(size: 190)
    {
        Anchor = Anchor.Bottom,
        Offset = new(0, 90),
        Width = 1060,
        AppearStyle = AnimatedTMPTextArcAppearStyle.LeftToRight
    };
    readonly Image _flag = new() { Solid = false, DieCut = true, Anchor = Anchor.Bottom, Offset = new(0, 430), Size = new(130), Scale = Vector2.Zero };

    public WelcomeView(CityConfig city)
    {
        Layer = Layers.Toasts;
        _flag.Picture = FlagIconUtils.GetFlagSpriteForCountry(city.CountryCode.ToLowerInvariant());
        _name.Text = city.CityName;
        _name.SetGraphics(new(new(city.CityColorScheme.Pale(0.5f), city.CityColorScheme), Hues.Ink, Hues.Night.Deep(0.7f)));
        Children = [_flag, _welcome, _name];
    }

    /// Goes by itself.
    public async Task Play()
    {
        _welcome.Scale = Vector2.Zero;
        _flag.ScaleTo(1, 0.4f, Ease.OutBack);
        _welcome.ScaleTo(1, 0.4f, Ease.OutBack, delay: 0.15f);
        _name.Animate(0.5f);
        CompletedExplosions.Celebrate(withFanfare: false, delay: 500);
        await Game.Delay(2700);
        _flag.ScaleTo(0, 0.3f, Ease.InBack);
        _welcome.ScaleTo(0, 0.3f, Ease.InBack);
        _name.AnimateHide(0.3f);
        Destroy(after: 1);
        await Game.Delay(400);
    }
}
