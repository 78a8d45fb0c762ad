/*
 * Lights countries by writing to the two materials that the map is painted from. Highlight,
 * SetNoHighlight and FlashCountry share one active light, and each takes it over through Light,
 * which returns a check whether the taker is still the newest. FlashCountry asks that check before
 * it touches the active light again. A right country ends up in CompletedMasks, which outlasts the
 * active light until ResetMaterials.
 */
namespace Wendlow;

/// Countries light up: under a flag in the hand, for a moment when it falls, and for good when it was right.
partial class PinGameView
{
    const float FlashSeconds = 0.2f, FlashAlpha = 0.35f, GlowAlpha = 0.1f;

    static readonly ITriggerEffect CorrectSFX = new PlayAudioTriggerEffect("Right"), WrongSFX = new PlayAudioTriggerEffect("Wrong");

    // There is one light for all, and an old flash leaves a newer one alone.
    readonly Newest _lights = new();
    /// <summary>
    /// The next free slot in CompletedMasks. A round offers at most five flags, which keeps it well
    /// below OceanSlot.
    /// </summary>
    int _activeIndex;

    public MapMaterial MapMaterial { get; } = new();
    public GlowMaterial GlowMaterial { get; } = new();

    public SKColor CorrectColor { get; init; } = Hues.Go;
    public SKColor WrongColor { get; init; } = Hues.Alert;
    public SKColor OceanColor { get; init; } = Hues.Info;

    public void ResetMaterials()
    {
        // Also takes the light from a flash that is still running, so its fades no longer write to
        // it.
        SetNoHighlight();
        MapMaterial.ActiveColor = CorrectColor.GetWithAlpha(0);
        GlowMaterial.Lerp = 0;
        Array.Fill(MapMaterial.CompletedMasks, SKColors.White);
        // Has to follow the fill, which whitens the slot of the sea too.
        MapMaterial.CompletedMasks[MapMaterial.OceanSlot] = OceanColor;
        _activeIndex = 0;
        HideStreak();
        StreakText.Scale = Vector2.Zero;
    }

    public void Highlight(PinGameDropZone dropZone) => Light(dropZone.Country.MaskColor, visibility: 1);

    public void SetNoHighlight() => Light(SKColors.White, visibility: 0);

    public void FlashCorrect(PinGameDropZone dropZone)
    {
        FlashCountry(dropZone.Country, CorrectColor, stayInColor: true);
        CorrectSFX.Trigger();
        AnimateAndEnableFlagLayout(RowSeconds);
    }

    public void FlashWrong(PinGameDropZone dropZone)
    {
        FlashCountry(dropZone.Country, WrongColor, stayInColor: false);
        WrongSFX.Trigger();
    }

    public void FlashCountry(PinGameCountry country, SKColor color, bool stayInColor) => Run(async token =>
    {
        // Waiting a frame lets the flash win over a Highlight or SetNoHighlight called in the same
        // frame as the drop.
        await Game.NextFrame(token);
        // Keeps the visibility the light has now, so the fade goes on from there: a country lit
        // under the flag stays at 1, a dark one rises from 0.
        var isNewest = Light(country.MaskColor, MapMaterial.ActiveMaskVisibility);
        if (stayInColor)
            Glow(country, color.GetWithAlpha(GlowAlpha));
        Fade(MapMaterial.ActiveMaskVisibility, 1, FlashSeconds, Show);
        Fade(0, FlashAlpha, FlashSeconds, Tint);
        await Game.Seconds(1, token);
        Fade(FlashAlpha, 0, FlashSeconds, Tint);
        if (!stayInColor)
        {
            Fade(1, 0, 0.5f, Show);
            return;
        }
        // The glow has a check of its own, as it is shared too: if another right flag has claimed
        // it meanwhile, its mask differs and it is left burning.
        if (GlowMaterial.MaskColor == country.MaskColor)
            _ = new Tween(this, 1, 0, FlashSeconds, value => GlowMaterial.Lerp = value);
        if (isNewest())
            MapMaterial.ActiveMask = SKColors.White;
        // Stored even if a newer light has taken over, so quick right answers all stay marked.
        MapMaterial.CompletedMasks[_activeIndex++] = country.MaskColor;

        void Show(float value) => MapMaterial.ActiveMaskVisibility = value;

        void Tint(float alpha) => MapMaterial.ActiveColor = color.GetWithAlpha(alpha);

        void Fade(float from, float to, float seconds, Action<float> set) => _ = new Tween(this, from, to, seconds, value =>
        {
            if (isNewest())
                set(value);
        });
    });

    Func<bool> Light(SKColor mask, float visibility)
    {
        MapMaterial.ActiveMask = mask;
        MapMaterial.ActiveMaskVisibility = visibility;
        MapMaterial.ActiveColor = MapMaterial.ActiveColor.GetWithAlpha(0);
        return _lights.Begin(this);
    }

    void Glow(PinGameCountry country, SKColor color)
    {
        GlowMaterial.Edge1 = country.Edge1;
        GlowMaterial.Edge2 = country.Edge2;
        GlowMaterial.Size = country.Size;
        GlowMaterial.Color = color;
        GlowMaterial.MaskColor = country.MaskColor;
        GlowMaterial.GlowCenterUV = country.UvPos;
        _ = new Tween(this, 0, 1, FlashSeconds, value => GlowMaterial.Lerp = value, Ease.InOutSine);
    }
}
