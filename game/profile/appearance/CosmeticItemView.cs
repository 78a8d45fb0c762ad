/*
 * Shows one avatar, with a tone for its rarity and a ring for the choice. Init can be called again
 * with another avatar, as the carousel does; only SetSelected moves the ring, so a refill leaves
 * the mark as it was.
 */
namespace Wendlow;

/// A face to choose, on the colour of its rarity.
public sealed class CosmeticItemView : RefreshingEconomyItemView
{
    readonly ChoiceRing _ring = new();
    readonly Avatar _avatar = new() { Anchor = Anchor.Center, Size = new(200), Tone = Hues.Common };
    Cosmetic? _cosmetic;

    public CosmeticItemView()
    {
        Size = _avatar.Size;
        Children = [_ring, _avatar];
        RarityStateChanger = new(
            new SetColorStateSwitcher(() => _avatar.Tone, tone => _avatar.Tone = tone, [.. Enum.GetValues<Rarity>().Select(rarity => rarity.Tone())]));
    }

    public Image Image => _avatar.FaceImage;
    public BoolStateChanger SelectedStateChanger => _ring.StateChanger;
    public StateChanger<Rarity> RarityStateChanger { get; }

    public void Init(Cosmetic cosmetic)
    {
        _cosmetic = cosmetic;
        Image.Picture = cosmetic.IconSprite;
        RarityStateChanger.SetState(cosmetic.ItemRarity);
    }

    public void SetSelected(bool selected) => SelectedStateChanger.SetStateAnimated(selected, this);

    /// <summary>
    /// Null until Init has given the view an avatar.
    /// </summary>
    public IEconomyItem? GetCosmeticEconomyItem() => _cosmetic?.Id.GetEconomyItem();
}
