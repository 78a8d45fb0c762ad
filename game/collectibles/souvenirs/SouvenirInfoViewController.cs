namespace Wendlow;

/// Shows a souvenir, puts it on the profile, and sells it to those who do not want to wait for their luck.
public sealed class SouvenirInfoViewController : ManagedViewController<SouvenirInfoView>, ICurrencyHUDFilter
{
    const string Reason = "Souvenir";

    SouvenirItemConfig _config = null!;
    Economy _economy = null!;

    /// What is sold here, at the same price for every souvenir.
    public ProductBundleItemConfig ProductItem { get; set; } = null!;

    public IReadOnlyList<IItemFactory> TopBarCurrencies { get; set; } = [];

    public ViewLoader FireworkViewLoader { get; set; } = new FindInSceneViewLoader();
    public TieredCurrencyItemConfig ExperienceItemConfig { get; set; } = null!;

    bool IsOwned => _economy.AmountOf(_config) > 0;

    /// The screen opens with the texts that are known, and takes the service's when they come.
    public Task Init(SouvenirItemConfig config)
    {
        _config = config;
        _economy = Wallet.Economy;
        RefreshTexts(config).Forget();
        return Task.CompletedTask;
    }

    /// Shows the souvenir over a popup, whose cross goes meanwhile so that there is only one.
    public async Task ShowOver(Button cross, FlowStack stack, SouvenirItemConfig config)
    {
        cross.Active = false;
        try
        {
            await Init(config);
            await stack.Push(this);
        }
        finally
        {
            cross.Active = true;
        }
    }

    public IEnumerable<IItemFactory> GetActiveCurrencies() => TopBarCurrencies;

    public override void InitView(SouvenirInfoView view)
    {
        view.Init(_config, ProductItem);
        view.CompletedExplosions = FireworkViewLoader.GetView<CompletedExplosions>();
    }

    public override Task InternalPush(FlowStack stack, SouvenirInfoView view, CancellationToken token) => RunActions(actions =>
    {
        actions.Add(ActionNames.Close, view.Button.OnClickAsync, Close);
        actions.Add("Equip", view.EquipButton.OnClickAsync, ToggleEquipped);
        actions.Add("Favourite", view.FavouriteButton.OnClickAsync, ToggleFavourite);
        actions.Add("Purchase", view.PurchaseButton.OnClickAsync, Purchase);
    });

    async Task RefreshTexts(SouvenirItemConfig config)
    {
        await config.LoadInfo();
        if (!IsClosing)
            View?.ShowTexts();
    }

    void ToggleEquipped()
    {
        if (_config.IsEquipped)
            WendlowUserDataManager.UnequipSouvenir(_config.TypeName);
        else if (IsOwned)
            WendlowUserDataManager.EquipSouvenir(_config.TypeName);
        View.RefreshEquipped(_config.IsEquipped);
    }

    void ToggleFavourite()
    {
        WendlowUserDataManager.SetFavouriteSouvenir(_config.IsFavourite ? "" : _config.TypeName);
        View.RefreshEquipped(_config.IsEquipped);
    }

    Task Purchase()
    {
        var product = ProductItem.Create();
        return IsOwned ? Task.CompletedTask
            : WendlowManager.PurchaseProduct(() => PurchaseSuccessful(product), product, Token, View.LoadingContent, reason: Reason, stack: Stack);
    }

    /// Shelves and counters wait until the souvenir has arrived.
    async Task PurchaseSuccessful(IProductItem product)
    {
        var close = View.Button;
        var face = ExperienceItemConfig.ItemVisualConfigs[0].MoveTargetHandle?.TargetScript?.FindAbove<LevelView>();
        _economy.PauseItemUpdatedCallbacks(_config);
        _economy.PauseItemUpdatedCallbacks(ExperienceItemConfig);
        try
        {
            Wallet.Earn(_config.Create(1), Reason);
            KolvaneTrackingController.Instance?.LogEvent("Souvenir_Bought",
                new Dictionary<string, string?> { ["CityId"] = $"{_config.CityId}", ["Id"] = $"{_config.Id}" });
            WendlowUserDataManager.RefreshExperience();
            Wallet.ShowSpending(product.Price, View.PurchaseButton);
            close.Active = false;
            // The points fly there, so it comes out from behind the popup.
            face?.Layer = Layers.Balances;
            await Animation(ExperienceItemConfig.Create(SouvenirItemConfig.Worth));
            await Game.Seconds(1, Token);
        }
        finally
        {
            close.Active = true;
            face?.Layer = 0;
            _economy.ResumeItemUpdatedCallbacks(_config, withUpdate: true);
            _economy.ResumeItemUpdatedCallbacks(ExperienceItemConfig, withUpdate: true);
        }
    }

    async Task Animation(IEconomyItem reward)
    {
        PlayPurchasedFireworks().Forget();
        View.DoContentTransition();
        await View.SouvenirItemView.PlayReceivedAnimation(Token);
        EconomyManager.Instance.AnimateCollection(reward, View, View.SouvenirItemView.WorldPosition, Token).Forget();
        await Game.Seconds(0.75f, Token);
    }

    async Task PlayPurchasedFireworks()
    {
        // A second after the souvenir has shown its colours.
        await Game.Seconds(2.5f, Token);
        View.CompletedExplosions?.PlayConfetti(withFanfare: true).Forget();
    }
}
