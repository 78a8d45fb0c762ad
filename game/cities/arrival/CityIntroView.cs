namespace Wendlow;

/// A city's name over the game. It is there at once, and leaves slowly.
public sealed class CityIntroView : AnimationView
{
    readonly BigHeaderText _cityName = new(size: 190) { Anchor = Anchor.At(0.5f, 0.6f), Width = 1040 };
    readonly Node2D _group = new() { Solid = true };

    public CityIntroView()
    {
        Add(_group).Add(_cityName);
        SetPresent(false);
        HideClip = new Clip("Leave", 2)
            .Track(0, 2, scale => _cityName.Scale = new(scale), 0.9f, 1.1f, Ease.Linear)
            .Track(1.5f, 2, alpha => _cityName.Alpha = alpha, 1, 0);
    }

    /// There is nothing to prepare: the city comes with the intro.
    public void Init() { }

    public async Task ShowCityIntro(CancellationToken token, CityConfig config)
    {
        _cityName.SetText(config.CityName);
        SetPresent(true);
        try
        {
            await Hide(token, waitForAnimations: true);
        }
        finally
        {
            SetPresent(false);
        }
    }

    void SetPresent(bool present)
    {
        _group.Alpha = present ? 1 : 0;
        _group.Interactive = present;
        _group.Touchable = present;
    }
}
