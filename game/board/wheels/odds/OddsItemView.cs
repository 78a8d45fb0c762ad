/*
 * Shows one chance as a percentage on a pale gold ground, in a strip at the right end of a row as
 * high as a prize row.
 */
namespace Wendlow;

public sealed class OddsItemView : Node2D
{
    public const float Breadth = 160;

    readonly Label _text = new() { Style = Fonts.Number, Align = Align.Center };

    public OddsItemView()
    {
        Height = OddsPopup.RowHeight;
        var ground = new Hollow { Tone = Hues.Gold.Pale(0.5f) };
        Children = [new Node2D { Anchor = Anchor.FillRight, Width = Breadth, Children = [ground, _text] }];
    }

    public void Init(int odds) => _text.Text = odds.GetPercentage();
}
