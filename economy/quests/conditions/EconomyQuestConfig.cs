using Newtonsoft.Json;

namespace Tallymar;

/// Asks the player to have, gain or spend so much of an item type. `TriggerName` is the tracker that counts it.
public sealed class EconomyQuestConfig : QuestConditionConfig
{
    [JsonProperty("triggerName")] public string TriggerName { get; set; } = "";
    [JsonProperty("itemTypeName")] public string ItemTypeName { get; set; } = "";
    [JsonProperty("questType")] public EconomyQuestType QuestType { get; set; }

    public override string ConditionTypeName => TriggerName;
}
