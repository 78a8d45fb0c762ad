/*
 * Shows one card in one of two looks, collected or missing. Init keeps the card and the flag, sets
 * picture and name at once, and asks for a redraw; Draw then paints the ground and the stars from
 * the two kept fields.
 */
namespace Wendlow;

/// A card of a city: its picture, its name, and as many stars as it is rare.
public sealed class CityCardView : Node2D
{
    const float Margin = 9, NameHeight = 112;
    static readonly SKColor[] Tones = [Hues.Common, Hues.Rare, Hues.Epic, Hues.Mythic, Hues.Legendary];

    readonly Image _picture = new() { Solid = false, Anchor = Anchor.Top, Offset = new(0, -40), Size = new(150) };
    readonly Label _name = new() { Anchor = Anchor.FillBottom, Height = 70, Offset = new(0, 50), Margins = new(Gaps.S, 0), Align = Align.Center, AlignDown = Align.Center, Wrap = true };
    BackendCollectibleItemConfig? _card;
    bool _collected;

    public CityCardView()
    {
        Height = 340;
        Children = [_picture, _name];
    }

    public void Init(BackendCollectibleItemConfig card, bool collected)
    {
        (_card, _collected) = (card, collected);
        _picture.Picture = card.Icon;
        _picture.DieCut = collected;
        _picture.Tint = collected ? SKColors.White : Hues.Night.Fade(0.55f);
        _name.Text = card.Name;
        _name.Style = Fonts.Small.At(30).In(SKColors.White, collected ? Tones[(int)card.Rarity].Deep(0.62f) : null);
        Redraw();
    }

    protected override void Draw(SKCanvas canvas)
    {
        // A view can be drawn before Init has given it a card, and then there is no rarity to pick
        // a tone by.
        if (_card == null)
            return;
        var tone = Tones[(int)_card.Rarity];
        if (_collected)
        {
            var sheet = Surface.Sheet(Hues.Paper, Radii.Cell, 8);
            sheet.Draw(canvas, Area);
            var face = SKRect.Inflate(sheet.Face(Area), -Margin, -Margin);
            canvas.Box(face, Radii.Cell - Margin, tone);
            // Covers all but the lowest 112 of the face, so the full tone stays visible as a strip
            // behind the name.
            canvas.Box(face with { Bottom = face.Bottom - NameHeight }, Radii.Cell - Margin, tone.Pale(0.62f));
        }
        else
            Surface.Patch(Hues.Night.Fade(0.3f), Radii.Cell).Draw(canvas, Area with { Bottom = Area.Bottom - 8 });
        // One star more than the rarity's number, 28 apart and centred: Rare (1) gives two at -14
        // and +14, Epic (2) three at -28, 0 and +28.
        for (var i = 0; i <= (int)_card.Rarity; i++)
            canvas.Star(Area.MidX + (i - (int)_card.Rarity / 2f) * 28, Area.Bottom - 34, 11, SKColors.White.Fade(_collected ? 1 : 0.35f));
    }
}
