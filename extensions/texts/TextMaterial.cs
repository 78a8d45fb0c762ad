namespace Olvix;

/// What lies round letters, whatever their font, size and colour.
public sealed record TextMaterial(SKColor? Rim, float RimWidth = 0.17f, SKColor? Shadow = null)
{
    /// Golden names stand on paper. A rim would blur them where they are small.
    public static readonly TextMaterial Golden = new(Rim: null);

    public static TextMaterial Of(Label text) => new(text.Style.Rim, text.Style.RimWidth, text.Style.Shadow);

    public void PutOn(Label text) => text.Style = text.Style with { Rim = Rim, RimWidth = RimWidth, Shadow = Shadow };
}
