namespace Wendlow;

/// A tool for translators, which the game never runs: it lists the descriptions of item types, a line each, and puts what comes back behind them.
public sealed class AutoTranslateItemConfigs
{
    public IReadOnlyList<ScriptableObjectItemConfig> ItemConfigs { get; set; } = [];
    public string ExtractedDescriptions { get; set; } = "";

    public void ExtractDescriptions() => ExtractedDescriptions = string.Concat(ItemConfigs.Select(type => type.GetItemVisualConfig("")?.Description + "\n"));

    /// A look keeps its names, picture, view and places. What else it had is reset, so that amounts show from 2 on, and is to be set again by hand.
    public void InputDescriptions()
    {
        foreach (var (type, line) in ItemConfigs.Zip(ExtractedDescriptions.Split('\n')))
            if (type.GetItemVisualConfig("") is ItemVisualConfig look)
                type.ReplaceItemVisualConfig(look with
                {
                    Description = $"{look.Description}:{line}",
                    MinVisibleAmount = 2,
                    JsonData = "",
                    OnClickViewController = null,
                });
    }
}
