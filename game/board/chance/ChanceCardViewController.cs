namespace Wendlow;

/// Turns a chance card over, shows it until the player has read it, and answers with what it brings. It pays nothing.
public sealed class ChanceCardViewController : ManagedResultViewController<List<IEconomyItem>, ChanceCardView>
{
    /// Seconds: until the card turns, until it stands on its edge then, and until money flies.
    const float UntilFlip = 0.9f, HalfTurn = 0.17f, UntilMoneyFlies = 0.6f;

    IChanceActionCard _actionConfig = null!;
    Economy _economy = null!;
    ChanceCardItemView _chanceCardItemView = null!;
    CardItemView _card = null!;
    float _cashScale = 1;

    public ViewLoader ChanceCardItemViewLoader { get; set; } = new FindInSceneViewLoader();
    public ScriptableObjectItemConfig CashItemConfig { get; set; } = null!;

    /// For a card that has no effect.
    public EconomyItemQuantity FallbackReward { get; set; } = null!;

    /// What she has chosen on the card while it was shown; its effects come after the card's own. Cards of the service have no choices, so in play it is none.
    public IChoiceActionConfig? ChoiceActionConfig { get; set; }

    public void Init(Economy economy, IChanceActionCard actionConfig, float cashScale)
    {
        _economy = economy;
        _actionConfig = actionConfig;
        _cashScale = cashScale;
        ChoiceActionConfig = null;
    }

    /// The card of the board's pile, which is on its way to the player.
    public void Init(CardItemView card) => _card = card;

    /// What the card brings in this city so many times. Known from `Init` on, so that it can be paid before the show.
    public List<IEconomyItem> GetRewards(int times = 1) => ChanceRewards.InCity(_actionConfig, _economy, _cashScale, FallbackReward, times);

    public override void InitView(ChanceCardView view)
    {
        _chanceCardItemView = ChanceCardItemViewLoader.GetView<ChanceCardItemView>()!;
        _chanceCardItemView.FallbackReward = FallbackReward;
        _chanceCardItemView.Init(_actionConfig, _economy, _cashScale);
    }

    protected override async Task<List<IEconomyItem>> InternalPush(FlowStack stack, ChanceCardView view, CancellationToken token)
    {
        ChoiceActionConfig = null;
        var rewards = GetRewards();
        await _chanceCardItemView.Show(token);
        await Game.Seconds(UntilFlip, token);
        _card.FlipCard();
        if (rewards.Any(item => item.TypeName == CashItemConfig.TypeName && item.Amount > 0))
            view.Run(async end =>
            {
                await Game.Seconds(UntilMoneyFlies, end, Clock.Real);
                view.CashParticleSystem.Play();
            });

        // On its edge the board's card hands over to the one that can be read.
        await Game.Seconds(HalfTurn, token);
        _card.Scale = Vector3.Zero;
        _chanceCardItemView.TurnUp();
        view.Reveal();
        await RunActions(actions => actions.Add("Continue", view.ContinueButton.OnClickAsync, Close));

        await _chanceCardItemView.Hide(Game.RunToken);
        _card.ResetAnim(ignoreLight: false);
        return [.. rewards, .. ChoiceActionConfig?.GetEffects(_economy) ?? []];
    }
}
