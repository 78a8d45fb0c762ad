/*
 * Tells when a locked tile opens, or for a tile without an unlock item just says what its term
 * says. The constructor sets a text that holds without any level, and ShowInfoForTile replaces it
 * once Opens finds the tier that rewards the unlock item.
 */
namespace Wendlow;

/// Says when a tile that is still locked will open.
public sealed class LockedTileInfoItemView : BaseTileInfoItemView
{
    const string ParamName = "points";

    readonly string _term;
    readonly IItemFactory? _unlockRequirement;
    readonly TieredCurrencyItemConfig _experienceItemConfig;

    public LockedTileInfoItemView(BoardGameTileType tileType, string term, IItemFactory? unlockRequirement, TieredCurrencyItemConfig experience)
        : base(tileType)
    {
        _term = term;
        _unlockRequirement = unlockRequirement;
        _experienceItemConfig = experience;
        TitleText.Color = Hues.Quiet;
        Bubble.Label.Text = Terms.Get(unlockRequirement == null ? term : "Tile/Locked/Later");
        Bubble.Add(new Image(Picture.Shipped("locked")) { DieCut = true, Free = true, Anchor = Anchor.TopLeft, Pivot = new(0.3f, 0.7f), Size = new(84) });
    }

    public override void ShowInfoForTile(BoardGameTileView tileView)
    {
        if (tileView.CurrentState != TileState.Locked)
            return;
        // When no tier gives the unlock item, FirstOrDefault returns index 0 with a null tier. The
        // pattern rejects that, so the constructor's text stays.
        if (_unlockRequirement != null && _experienceItemConfig.Tiers.Index().FirstOrDefault(Opens) is (var index, { } tier))
        {
            // Tiers count from 0 and levels from 1, so index 4 reads as level 5.
            TitleText.Text = Terms.Format("Tile/Locked/Level", Terms.Get($"TileName/{TileType}"), index + 1);
            Bubble.Label.Text = Terms.Get(_term, (ParamName, tier.TierGoal.GetPrettyNumber()));
        }
        ShowInfo(tileView);
    }

    bool Opens((int Index, TierItem Tier) level) => level.Tier.TierReward.Rewards.Any(reward => reward.ItemConfig.TypeName == _unlockRequirement!.TypeName);
}
