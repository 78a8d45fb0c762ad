namespace Olvix;

/// What lies round letters, whatever their font, size and colour.
public sealed record TextMaterial(SKColor? Rim, float RimWidth = 0.17f, SKColor? Shadow = null)
{
    /// Makes golden names readable on paper.
    public static readonly TextMaterial Golden = new(Hues.Gold.Deep(0.4f), 0.13f);

    public static TextMaterial Of(Label text) => new(text.Style.Rim, text.Style.RimWidth, text.Style.Shadow);

    public void PutOn(Label text) => text.Style = text.Style with { Rim = Rim, RimWidth = RimWidth, Shadow = Shadow };
}
