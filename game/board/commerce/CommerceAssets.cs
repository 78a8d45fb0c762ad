/*
 * Sets up the reward ladder, its level, its balances and the popup that shows it. The door of the
 * developer menu leads to the screen, which shows MarketCoins, whose caps refer to MarketLevel.
 */
namespace Wendlow;

partial class Assets
{
    /// <summary>
    /// Made at the first access and kept from then on.
    /// </summary>
    public CommerceAssets Commerce => field ??= new(_catalogue, this);
}

/// A ladder of rewards and its popup. Nothing in play fills or opens them.
public sealed class CommerceAssets(Catalogue assets, Assets all)
{
    public RewardLadderItemConfig MarketCoins => all.Items.Item<RewardLadderItemConfig>(it =>
    {
        it.CapLevelReference = MarketLevel;
        it.CapPerLevel = [10, 25, 50];
        it.Rewards = [new(all.Items.Dice, 5), new(all.Items.Dice, 10), new(all.Items.Dice, 20)];
    });

    public CurrencyItemConfig MarketLevel => all.Items.Item<CurrencyItemConfig>();

    public CappedByLevelItemTransactor LevelCappedBalances => assets.Get<CappedByLevelItemTransactor>(it => it.SaveDataPageName = "cappedByLevel");

    public CommerceQuestViewController CommerceQuestScreen => assets.Get<CommerceQuestViewController>(it =>
    {
        it.ViewLoader = ViewLoader.Template(() => new CommerceQuestPopup(all.Items.RowVisuals));
        it.EventCurrencyItemConfig = MarketCoins;
    });

    public DevDoor CommerceQuestDoor => assets.Get<DevDoor>(it => it.To("Commerce quest", stack =>
    {
        // Init has to come before the push, because InitView hands the economy on to the popup's
        // item view.
        CommerceQuestScreen.Init(Wallet.Economy);
        return stack.Push(CommerceQuestScreen);
    }));
}
