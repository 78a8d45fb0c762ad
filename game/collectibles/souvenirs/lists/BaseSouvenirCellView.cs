namespace Wendlow;

/// A row of the player's souvenirs: a board in the colour of their city, under its name.
public abstract class BaseSouvenirCellView<TCellData> : ScrollerCellView<TCellData>
{
    readonly Card _bg = new(Gaps.XS);
    readonly BigHeaderText _name = new(size: 50) { Height = 64 };
    readonly Shelf _shelf = new();

    protected BaseSouvenirCellView()
    {
        _bg.Add(_name);
        _bg.Add(_shelf);
        Children = [_bg];
    }

    protected SouvenirItemView AddSlot() => _shelf.Add(new SouvenirItemView { Size = new(168) });

    protected static void Fill(SouvenirItemView slot, SouvenirItemConfig? souvenir)
    {
        slot.Active = souvenir != null;
        if (souvenir == null)
            return;
        slot.SetEquipped(souvenir.IsEquipped);
        slot.SetFavourite(souvenir.IsFavourite);
        slot.Follow(souvenir, Wallet.Economy);
        slot.LoadImage(default).Forget();
    }

    /// What belongs to no city stands under its own name.
    protected void ShowHeader(SouvenirItemConfig? souvenir)
    {
        var color = souvenir?.CityConfig?.CityColorScheme ?? Hues.Gold;
        _bg.Tone = color.Pale(0.7f);
        _name.TextGradient = new(color, color);
        _name.SetText(souvenir?.CityConfig?.CityName ?? souvenir?.SouvenirName ?? "");
    }
}
