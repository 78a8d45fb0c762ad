/*
 * Holds one card of a stack, whose place in it shows in shift, scale and a dark cover. `Init` sets
 * these at once, `Activate` brings a covered card to the front, and `Hide` sends it away. `Init`
 * must come first, since the others start from the state it leaves.
 */
namespace Wendlow;

/// One card of what the guide tells. Below another it lies in the shade, and peeps out a little.
public sealed class DialogTextItemView : Node2D
{
    const float Rising = 0.5f, Leaving = 0.4f, Peeping = 44, Gone = -1000, Behind = 0.93f;

    static readonly SKColor Shade = Hues.Board.Fade(0.45f);

    readonly ItemViewPool<DialogueTextLine> _lineFields;
    readonly RoundedImage _darkenImage = new() { CornerRadius = Radii.Card };
    readonly Image _icon = new() { DieCut = true, Solid = false, Height = 300 };
    readonly BoolStateChanger _isFirstDialog;

    public DialogTextItemView()
    {
        var lines = new Column(Gaps.S);
        _lineFields = new(lines, () => new());
        _isFirstDialog = new(new SetEnabledStateSwitcher(_icon, false, true));
        Children = [new Card { Justify = Align.Center, Children = [_icon, lines] }, _darkenImage];
    }

    /// <summary>
    /// Both lists run in step: `isFactNote` needs an entry for each line, or the indexing throws.
    /// </summary>
    public void Init(IReadOnlyList<string> dialoguesLine, IReadOnlyList<bool> isFactNote, bool isFirstDialog, Picture? sprite)
    {
        // Moves still running from an earlier use would overwrite the values set below.
        this.StopMoves();
        Shift = new(0, isFirstDialog ? 0 : Peeping);
        Scale = new(isFirstDialog ? 1 : Behind);
        _darkenImage.Color = isFirstDialog ? SKColors.Transparent : Shade;
        _isFirstDialog.SetState(isFirstDialog, force: true);
        _icon.Picture = sprite;
        foreach (var (i, line) in _lineFields.GetItemViews(dialoguesLine.Count).Index())
        {
            line.Text.Text = dialoguesLine[i];
            line.Text.Style = isFactNote[i] ? Fonts.Label : Fonts.Heading;
            line.Text.Align = isFactNote[i] ? Align.Start : Align.Center;
            line.IsFactNote.SetState(isFactNote[i]);
        }
    }

    /// <summary>
    /// Waits for the colour tween alone, which lasts as long as the shift and the scale. Cancelling
    /// ends the wait, not the tween.
    /// </summary>
    public Task Activate(CancellationToken token)
    {
        AudioManager.Instance.PlayAudioClip("CashCollected");
        return Rise().Ended.WaitAsync(token);
    }

    public void Activate() => Rise();

    /// <summary>
    /// Cancelled, it throws before `Active` is cleared, so the card stays on.
    /// </summary>
    public async Task Hide(CancellationToken token)
    {
        await this.ShiftTo(new(0, Gone), Leaving, Ease.InCubic).Ended.WaitAsync(token);
        Active = false;
    }

    Tween Rise()
    {
        this.ShiftTo(Vector2.Zero, Rising);
        this.ScaleTo(1, Rising);
        return this.ColorTo(_darkenImage.Color, Shade.Fade(0), Rising, color => _darkenImage.Color = color);
    }
}
