/*
 * Binds one souvenir to a popup and gives one spot to either its price or its owner's buttons.
 * `Init` must come first, as `ShowTexts` and `RefreshEquipped` read the config that it stores;
 * both may be called again later. Whether the price or the row shows follows from
 * `SouvenirItemView.Unlocked` at that time. After a purchase `DoContentTransition` swaps the two
 * by a timed clip, whose shine at 1.5 seconds meets the burst of colour in the souvenir's own
 * animation. `Show` and `Hide` fade cover and card together through `Dim`.
 */
namespace Wendlow;

/// What a souvenir is and what it is worth. Whoever has it can show it on her profile; whoever has not can buy it.
public sealed class SouvenirInfoView : View
{
    readonly Popup _popup;
    readonly Rays _shine = new() { Anchor = Anchor.Center, Size = new(720) };
    readonly Label _souvenirDescription = new() { Style = Fonts.Body, Wrap = true, Align = Align.Center };
    readonly Label _xpText = new() { Style = Fonts.Label, Align = Align.Center, Inlays = [Picture.Shipped("glowing-star")] };
    readonly Chip _equippedText = new() { Text = Terms.Get("Souvenir/Equipped"), Tone = Hues.Go, Anchor = Anchor.Bottom };
    readonly Label _profileFullText = new() { Text = Terms.Get("Souvenir/Full"), Style = Fonts.Small, Wrap = true, Align = Align.Center, Grow = 1 };
    readonly Image _favouriteImage = new(Icons.Favourite) { Anchor = Anchor.At(0.72f, 0.82f), Size = new(110), DieCut = true, Solid = false };
    readonly PriceButtonItemView _priceItemView;
    readonly Row _owned;
    SouvenirItemConfig _config = null!;

    public SouvenirInfoView(ItemVisualsHandle prices)
    {
        // Price and owner's row share one node of button height below, so they would overlap if
        // both were active.
        _priceItemView = new(prices, Sizes.Button);
        _owned = new(Gaps.M) { Align = Align.Center, Children = [EquipButton, _profileFullText, FavouriteButton] };
        var stage = new Node2D { Height = 490, Children = [_shine, SouvenirItemView, _favouriteImage, _equippedText] };
        _popup = new() { Children = [stage, _souvenirDescription, _xpText, new Node2D { Height = Sizes.Button, Children = [_priceItemView, _owned] }] };
        Children = [_popup, LoadingContent];
    }

    public override bool IsPopup => true;

    public Button Button => _popup.Close;
    public Button PurchaseButton => _priceItemView.Button!;
    public PushButton EquipButton { get; } = new("", Hues.Info) { Grow = 1 };
    public ToolButton FavouriteButton { get; } = new(Icons.Favourite, Hues.Paper) { Size = new(Sizes.Button) };
    public Node LoadingContent { get; } = new LoadingCover();
    public CompletedExplosions? CompletedExplosions { get; set; }
    public SouvenirItemView SouvenirItemView { get; } = new()
    {
        Anchor = Anchor.Center,
        Size = new(380),
        Interactive = false,
        OpenAudio = new PlayAudioTriggerEffect("CollectableAppear"),
    };

    /// <summary>
    /// Without a config nothing changes, and the view keeps what it showed before.
    /// </summary>
    public void Init(SouvenirItemConfig? config, ProductBundleItemConfig productItem)
    {
        if (config == null)
            return;
        _config = config;
        // Must precede the reads of `Unlocked` below, since it takes the amount from the wallet
        // and sets that state.
        SouvenirItemView.Follow(config, Wallet.Economy);
        SouvenirItemView.LoadImageQuick().Forget();
        _xpText.Markup = Terms.Get("Souvenir/Worth").Replace("[X]", SouvenirItemConfig.Worth.ToString());
        ShowTexts();
        _priceItemView.Show(Wallet.Economy, productItem.Create().Price);
        _priceItemView.Active = !SouvenirItemView.Unlocked;
        // A purchase leaves the price at alpha 0, so it is restored for the next souvenir.
        _priceItemView.Alpha = 1;
        _owned.Active = SouvenirItemView.Unlocked;
        _shine.Alpha = SouvenirItemView.Unlocked ? 1 : 0;
        // Runs for a souvenir that is not owned too: the row is hidden then, but is ready when the
        // clip brings it in after a purchase.
        RefreshEquipped(config.IsEquipped);
    }

    /// Called again when the service has sent other texts.
    public void ShowTexts()
    {
        _popup.Title = _config.SouvenirName;
        _souvenirDescription.Text = _config.SouvenirDescription;
    }

    public void RefreshEquipped(bool equipped)
    {
        EquipButton.Text = Terms.Get(equipped ? "Unequip" : "Equip");
        _equippedText.Active = equipped;
        _favouriteImage.Active = equipped && _config.IsFavourite;
        FavouriteButton.Active = equipped;
        // An equipped souvenir keeps its button even on a full profile, so that it can be taken
        // off. With 3 slots and 3 in use, another one gets the message instead; with 2 in use it
        // gets the button.
        EquipButton.Active = equipped || WendlowUserDataManager.SouvenirsEquipped() < WendlowUserDataManager.SouvenirSlots;
        _profileFullText.Active = !EquipButton.Active;
    }

    /// The price goes at once; what an owner can do comes when the souvenir has arrived.
    public void DoContentTransition() => this.Play(new Clip("Bought", 5.2f)
        .Track(0, 0.2f, alpha => _priceItemView.Alpha = alpha, 1, 0)
        .Call(0.2f, () => _priceItemView.Active = false)
        .Track(1.5f, 1.9f, alpha => _shine.Alpha = alpha, 0, 1)
        .Call(4.9f, () => _owned.Active = true)
        .Track(4.9f, 5.2f, size => _owned.Scale = new(size), 0, 1, Ease.OutBack));

    /// Comes and goes faster than other popups: she looks at one souvenir after the other.
    public override Task Show(CancellationToken token)
    {
        Interactive = true;
        Touchable = true;
        Active = true;
        Popup.OpenSound.Trigger();
        _popup.Card.Scale = new(0.8f);
        _popup.Card.ScaleTo(1, 0.2f, Ease.OutBack);
        // The task ends with the fade after 0.1 seconds, while the card goes on growing until 0.2.
        return Fade(0, 1, 0.1f, token);
    }

    public override async Task Hide(CancellationToken token)
    {
        // Input goes off before the fade, so a view that is leaving takes no more taps.
        Interactive = false;
        Touchable = false;
        Popup.CloseSound.Trigger();
        await Fade(1, 0, 0.2f, token);
        // Comes after the fade, or there would be nothing to see of it. If the token is cancelled,
        // the wait throws and this is not reached.
        Active = false;
    }

    Task Fade(float from, float to, float seconds, CancellationToken token)
    {
        // Sets the starting alpha at once, whenever the tween takes its first step.
        Dim(from);
        return new Tween(this, from, to, seconds, Dim).Ended.WaitAsync(token);
    }

    /// <summary>
    /// `LoadingContent` is a sibling of the popup and keeps its own alpha.
    /// </summary>
    void Dim(float alpha)
    {
        _popup.Cover.Alpha = alpha;
        _popup.Card.Alpha = alpha;
    }
}
