namespace Wendlow;

/// The chance of one prize.
public sealed class OddsItemView : Node2D
{
    readonly Label _text = new() { Style = Fonts.Number, Align = Align.Center };

    public OddsItemView()
    {
        Height = OddsPopup.RowHeight;
        Children = [new Hollow { Tone = Hues.Gold.Pale(0.5f) }, _text];
    }

    public void Init(int odds) => _text.Text = odds.GetPercentage();
}
