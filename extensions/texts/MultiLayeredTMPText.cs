namespace Olvix;

/// One text printed several times, layer on layer, each in colours of its own.
public sealed class MultiLayeredTMPText : Node2D
{
    /// The first layer lies on top.
    public MultiLayeredTMPText(params IReadOnlyList<Label> multiLayeredTexts)
    {
        MultiLayeredTexts = multiLayeredTexts;
        Children = [.. multiLayeredTexts.Reverse()];
    }

    /// Shows the text of the term `TextLocalized` instead of `Text`. All three show with the next `UpdateTextLayers`.
    public bool IsI2Term { get; set; }
    public string Text { get; set; } = "";
    public string TextLocalized { get; set; } = "";
    public IReadOnlyList<Label> MultiLayeredTexts { get; }

    /// By layer. Without any, no text is shown.
    public List<MultiLayeredTextData?> MultiLayeredTextsData { get; set; } = [];

    public void SetText(string text, bool isTerm = false)
    {
        IsI2Term = isTerm;
        if (isTerm)
            TextLocalized = text;
        else
            Text = text;
        UpdateTextLayers();
    }

    /// Takes a copy: the set may be the look of many views.
    public void SetTextsData(MultiLayeredTextsDataSet multiLayeredTextsDataSet)
    {
        MultiLayeredTextsData = [.. multiLayeredTextsDataSet.List];
        UpdateTextLayers();
    }

    /// Only replaces what is there.
    public void SetTextData(int index, MultiLayeredTextData multiLayeredTextData)
    {
        if (MultiLayeredTextsData.ElementAtOrDefault(index) != null)
            MultiLayeredTextsData[index] = multiLayeredTextData;
        UpdateTextLayers();
    }

    /// Only the top layer follows colour tags. An empty text leaves the last one standing.
    public void UpdateTextLayers()
    {
        var input = IsI2Term ? Terms.OrText(TextLocalized) : Text;
        if (string.IsNullOrEmpty(input) || MultiLayeredTextsData.Count == 0)
            return;
        var stripped = input.WithoutColorTags();
        foreach (var (index, layer) in MultiLayeredTexts.Index())
        {
            layer.Markup = index == 0 ? input : stripped;
            layer.Style = MultiLayeredTextsData.ElementAtOrDefault(index)?.TextColorData switch
            {
                MultiLayeredTMPTextColorData plain => Plain(layer.Style, plain.Color),
                MultiLayeredTMPTextColorGradientData running => running.Gradient.On(layer.Style),
                _ => layer.Style,
            };
        }
    }

    protected override void Appeared() => UpdateTextLayers();

    /// A layer whose rim has the colour of its letters is an outline, and changes as a whole.
    static TextStyle Plain(TextStyle style, SKColor color) => style with { Color = color, Feet = null, Rim = style.Rim == style.Color ? color : style.Rim };
}
