using Newtonsoft.Json;

namespace Tallymar;

/// Asks for a moment of the game, so many times.
public sealed class TriggerQuestConfig : QuestConditionConfig
{
    [JsonProperty("triggerName")] public string TriggerName { get; set; } = "";

    public override string ConditionTypeName => TriggerName;
}
