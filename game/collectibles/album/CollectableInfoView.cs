namespace Wendlow;

/// A card in large, with what it tells and how many others have it.
public sealed class CollectableInfoView : DOTweenViewPopupAnimation
{
    readonly CollectibleEconomyItemView _card = new() { Width = 500, Interactive = false };
    readonly Label _text = new() { Style = Fonts.Body, Wrap = true, Align = Align.Center };
    readonly Label _owners = new() { Style = Fonts.Small, Align = Align.Center };

    public CollectableInfoView() => Popup = new() { Children = [new Row { Justify = Align.Center, Children = [_card] }, _text, _owners] };

    public Button CloseButton => Popup.Close;

    public void Init(BackendCollectibleItemConfig card)
    {
        var look = (CollectibleItemVisualConfig)card.ItemVisualConfigs[0];
        Popup.Title = look.PackName;
        _card.Init(Wallet.Economy.GetItem(card)!);
        _card.Setup(card);
        _text.Text = look.Description;
        _owners.Text = Terms.Format("CardOwners", _card.CollectablePercentOwnedText.Text);
    }
}
