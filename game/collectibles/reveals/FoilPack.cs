namespace Wendlow;

/// A closed pack. Once its top is torn off it cannot be closed again, only replaced.
public sealed class FoilPack : Node2D
{
    const float TopShare = 0.2f;

    readonly Half _top, _body;

    public FoilPack(Picture picture)
    {
        Size = new(700);
        Children = [_body = new(picture, isTop: false), _top = new(picture, isTop: true)];
    }

    /// The top flies away, and the pack sinks out of sight while the cards rise.
    public void Tear(float seconds)
    {
        _top.ShiftTo(new(260, 620), seconds, Ease.OutCubic);
        _top.TurnBy(-130, seconds);
        _top.FadeTo(0, seconds * 0.4f, delay: seconds * 0.6f);
        _body.Punch(new Vector2(0.08f, -0.06f), seconds / 2, 4);
        _body.ShiftTo(new(0, -1500), seconds, Ease.InCubic);
    }

    sealed class Half(Picture picture, bool isTop) : Node2D
    {
        const int Teeth = 11;

        protected override void Draw(SKCanvas canvas)
        {
            using var part = Outline();
            canvas.Save();
            canvas.ClipPath(part, SKClipOperation.Intersect, true);
            picture.Draw(canvas, Area);
            canvas.Restore();
        }

        /// All of the pack that lies on this half's side of the ragged tear.
        SKPath Outline()
        {
            using var builder = new SKPathBuilder();
            var tear = Area.Height * TopShare;
            var end = isTop ? 0 : Area.Bottom;
            builder.MoveTo(0, end);
            for (var i = 0; i <= Teeth; i++)
                builder.LineTo(Area.Width * i / Teeth, tear + (i % 2 == 0 ? 7 : -7));
            builder.LineTo(Area.Right, end);
            builder.Close();
            return builder.Detach();
        }
    }
}
