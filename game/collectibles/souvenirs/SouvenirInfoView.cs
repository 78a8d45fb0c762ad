namespace Wendlow;

/// What a souvenir is and what it is worth. Whoever has not found it yet can buy it.
public sealed class SouvenirInfoView : DOTweenViewPopupAnimation
{
    const float Suspense = 0.9f;

    readonly Rays _shine = new() { Anchor = Anchor.Center, Size = new(720) };
    readonly SouvenirImage _picture = new() { Solid = false, Anchor = Anchor.Center, Size = new(360) };
    readonly Label _text = new() { Style = Fonts.Body, Wrap = true, Align = Align.Center };
    readonly Label _worth = new() { Style = Fonts.Small, Align = Align.Center };
    readonly PriceButtonItemView _priceItemView;

    /// `prices` has the pictures of what it may cost.
    public SouvenirInfoView(ItemVisualsHandle prices)
    {
        _priceItemView = new(prices, Sizes.Button);
        Popup = new() { Children = [new Node2D { Height = 470, Children = [_shine, _picture] }, _text, _worth, _priceItemView] };
        Add(LoadingContent);
    }

    public Node LoadingContent { get; } = new LoadingCover();
    public Button PurchaseButton => _priceItemView.Button!;
    public Button CloseButton => Popup.Close;

    public void Init(SouvenirItemConfig souvenir, bool isOwned, int worth, IEconomyItem price)
    {
        Popup.Title = souvenir.Name;
        _picture.Souvenir = souvenir;
        _text.Text = souvenir.ItemVisualConfigs[0].Description;
        _worth.Text = Terms.Format("SouvenirWorth", worth);
        _priceItemView.Show(Wallet.Economy, price);
        ShowOwned(isOwned);
    }

    /// The outline trembles until it is the thing itself.
    public async Task PlayReceivedAnimation(CancellationToken token)
    {
        PurchaseButton.Interactive = false;
        _picture.ShakeAngle(14, Suspense);
        _picture.ScaleTo(1.12f, Suspense, Ease.InQuad);
        AudioManager.Instance.PlayAudioClip("GiftJingle");
        await Game.Seconds(Suspense, token);
        ShowOwned(true);
        _picture.Scale = Vector2.One;
        _picture.Punch(0.35f, 0.6f, 4);
        CompletedExplosions.Celebrate(withFanfare: true);
        AudioManager.Instance.PlayAudioClip("CollectableAppear");
    }

    void ShowOwned(bool isOwned)
    {
        _picture.DieCut = isOwned;
        _picture.Tint = isOwned ? SKColors.White : Hues.Night.Fade(0.45f);
        _shine.Active = isOwned;
        _priceItemView.Active = !isOwned;
        PurchaseButton.Interactive = true;
    }
}
