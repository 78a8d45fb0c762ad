using Newtonsoft.Json;

namespace Tallymar;

/// The further settings of a look: how large its cell is, and its colour.
public sealed class VisualsJsonData
{
    public LayoutElementData? LayoutElement { get; set; }
    public GraphicData? Graphic { get; set; }

    /// Null for a look without further settings, and for one whose settings cannot be read: that must not keep a whole shop shut.
    public static VisualsJsonData? Of(IItemVisualConfig visuals)
    {
        if (visuals is not ItemVisualConfig { JsonData: { Length: > 0 } json })
            return null;
        try
        {
            return JsonConvert.DeserializeObject<VisualsJsonData>(json);
        }
        catch (JsonException e)
        {
            Log.Error($"The settings of the look \"{visuals.GetName(1)}\" cannot be read.", e);
            return null;
        }
    }
}

public sealed class LayoutElementData
{
    public float MinWidth { get; set; }
    public float MinHeight { get; set; }
    public float PreferredWidth { get; set; }
    public float PreferredHeight { get; set; }
    public float FlexibleWidth { get; set; }
    public float FlexibleHeight { get; set; }
}

public sealed class GraphicData
{
    [JsonProperty, JsonConverter(typeof(ColorHexConverter))]
    public SKColorF Color { get; set; }
}
