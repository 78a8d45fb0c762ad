namespace Tallymar;

/// Quests that are shown together, such as those of the day. Its name is stored with them, and holds no comma.
public sealed class QuestPlacementConfig : ScriptableObjectItemConfig
{
    public override Type ItemTransactorType => typeof(QuestTransactor);

    public override IEconomyItem Create(int amount) => new QuestItem(amount, TypeName);
}
