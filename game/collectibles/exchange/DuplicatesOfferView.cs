namespace Wendlow;

/// Says how many spare cards the player has, and what she can get for them.
public sealed class DuplicatesOfferView : CurrencyDisplayShopView
{
    public DuplicatesOfferView(EconomyAssets items, ScriptableObjectItemConfig spareCards) : base(items, spareCards)
    {
        // This offer is always there, so it has nothing of a special one.
        Banner.Active = Facts.Active = false;
        Popup!.Title = Terms.Get("SpareCards/Title");
        Popup.Ribbon.Tone = Hues.Title;
        Body.Add(new Label { Text = Terms.Get("SpareCards/Message"), Style = Fonts.Body.In(Hues.Quiet), Wrap = true, Align = Align.Center }, 1);
    }
}
