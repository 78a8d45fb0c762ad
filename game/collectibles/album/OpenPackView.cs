namespace Wendlow;

/// How many cards of a city the player has, and what she gets for all of them.
public sealed class OpenPackView : CollectionEconomyItemView
{
    readonly RewardCell _reward = new() { Size = new(130, 150), Rarity = Hues.Gold };

    public OpenPackView()
    {
        var bar = new Bar { Height = 40 };
        ClaimableStateChanger = new(Look(_ => ShowClaim()));
        ClaimedStateChanger = new(Look(taken => _reward.Taken = taken), Look(_ => ShowClaim()));
        ClaimButton.Active = false;
        AmountFormat = "Album/Cards";
        FormatIsTerm = true;
        AmountText = new() { Style = Fonts.Heading };
        SetProgress = new ImageFillSetProgress(share => bar.Value = share);
        Children = [new Card { Children = [new Row(Gaps.M) { Children = [new Column(Gaps.S) { Grow = 1, Children = [AmountText, bar] }, _reward] },
            ClaimButton] }];
    }

    public PushButton ClaimButton { get; } = new(Terms.Get("Claim"));

    public Node2D Reward => _reward;

    public override void Init(Economy economy, IItemFactory itemFactory)
    {
        var reward = (itemFactory as ICollectiblePackItemConfig)?.GetRewards().FirstOrDefault();
        _reward.Active = reward != null;
        _reward.Icon = (economy.GetFactory(reward?.TypeName) as IItemVisualConfigProvider)?.Icon;
        _reward.Amount = reward?.Amount.GetPrettyNumber() ?? "";
        base.Init(economy, itemFactory);
    }

    void ShowClaim() => ClaimButton.Active = Config?.IsClaimable(Economy!) == true;

    static InstantStateSwitcher<bool> Look(Action<bool> show) => new(show, [false, true]);
}
