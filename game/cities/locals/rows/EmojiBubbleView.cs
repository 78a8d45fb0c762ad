namespace Wendlow;

/// A small bubble in which a feeling is seen for some seconds.
public sealed class EmojiBubbleView : View
{
    const float PopSeconds = 0.3f;

    static readonly Vector2 EmojiSize = new(88);

    readonly ItemViewPool<EmojiView> _emotes;
    EmojiView? _emoji;

    public EmojiBubbleView()
    {
        Size = new(124);
        Scale = Vector2.Zero;
        _emotes = new(this, () => throw new InvalidOperationException("No feeling has been chosen."));
    }

    public async Task Show(Func<EmojiView> emojiPrefab, float durationSeconds)
    {
        HideEmote();
        _emotes.Prefab = emojiPrefab;
        var emoji = _emoji = _emotes.GetNewItemView();
        emoji.Size = EmojiSize;
        if (Shown)
            this.Play(new Clip("Emote", durationSeconds)
                .Track(0, PopSeconds, Grow, 0, 1, Ease.OutBack)
                .Track(durationSeconds - PopSeconds, durationSeconds, Grow, 1, 0, Ease.InBack));
        var end = Game.Time + durationSeconds;
        await Game.Until(() => _emoji != emoji || Game.Time >= end, Game.RunToken);
        if (Alive && _emoji == emoji)
            HideEmote();

        void Grow(float scale) => Scale = new(scale);
    }

    public void HideEmote()
    {
        this.StopClip();
        Scale = Vector2.Zero;
        _emotes.Clear(hard: true);
        _emoji = null;
    }

    protected override void Draw(SKCanvas canvas)
    {
        var radius = Area.Width / 2;
        canvas.Disc(Area.MidX, Area.MidY + 5, radius, Hues.Shadow.Fade(0.2f));
        canvas.Shape(Hues.Paper, new(8, Area.MidY + 10), new(-8, Area.Bottom + 6), new(Area.MidX, Area.Bottom - 6));
        canvas.Disc(Area.MidX, Area.MidY, radius, Hues.Paper);
    }
}
