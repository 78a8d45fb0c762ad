/*
 * Shows one racer as a vehicle that moves along a track and a badge that slides in from the right.
 * `SetScoreProgress` turns a score into the vehicle's offset, and `SetPlacement` fills and moves
 * the badge; neither calls the other, so the caller supplies both score and place. Both stop
 * running moves before they set a new state. `Resized` fits the track to the row and carries the
 * vehicle along in proportion.
 */
namespace Wendlow;

/// One racer's lane: her vehicle on the track, and the badge that comes when she has finished.
public sealed class TrailmoorRacePlayerItemView : GameEventPlayerItemView
{
    public const float RowHeight = 148;

    const float TrackStart = 170, UsualTrack = 610, AfterTrack = 108, BeyondTheFinish = 250, BadgeAside = 300;
    const int LastCheeredPlace = 2;

    public TrailmoorRacePlayerItemView(ItemVisualsHandle rewardVisuals, RaceLook look) : base(rewardVisuals)
    {
        Height = RowHeight;
        Place.Active = false;
        Contents.Align = Align.Start;
        Entrant.Align = Align.Start;
        // The mirroring sits on this inner picture, because `SetScoreProgress` resets and squeezes
        // the scale of the node around it.
        var vehicle = new Image(Picture.Shipped(look.Vehicle)) { Scale = new(look.Mirrored ? -1 : 1, 1), DieCut = true, Solid = false };
        VehicleRectTransform = new() { Anchor = Anchor.BottomLeft, Pivot = new(0.5f, 0), Size = new(look.VehicleSize), Children = [vehicle] };
        RaceField = Add(new Lane(look.Track) { Anchor = Anchor.BottomLeft, Offset = new(TrackStart, 18), Size = new(UsualTrack, 52) });
        RaceField.Add(VehicleRectTransform);
        // Taken out of its place in the base row, so that it can become a child of the badge
        // below.
        PlacementIcon.Remove();
        var badge = new Node2D { Anchor = Anchor.Left, Size = new(116), Children = [PlacementIcon, PlacementText, GoalFX] };
        // The offset holds the badge beyond the right edge until `SetPlacement` brings it to 0.
        WinContainer = Add(new Node2D { Anchor = Anchor.Right, Size = new(BadgeAside - Gaps.M, RowHeight), Offset = new(BadgeAside, 0), Children = [badge] });
    }

    /// Its width is the length of the track.
    public Node2D RaceField { get; }

    public Node2D VehicleRectTransform { get; }
    public Node2D WinContainer { get; }
    public Particles GoalFX { get; } = new(Bursts.Firework with { Count = 24, Speed = (200, 480) }) { Anchor = Anchor.Center };
    public Label PlacementText { get; } = new() { Style = Fonts.Title, Align = Align.Center };

    /// One point short of the goal is the end of the track; who has reached it drives out of sight.
    public void SetScoreProgress(long progress, long maxProgress, bool animate)
    {
        var vehicle = VehicleRectTransform;
        // With a goal of 100 on a track of 610, 50 points give about 308, 99 give 610, and 100
        // give 860. The lower bound of 1 avoids dividing by zero when the goal is 1.
        var across = progress >= maxProgress ? RaceField.Width + BeyondTheFinish : (float)progress / Math.Max(1, maxProgress - 1) * RaceField.Width;
        var target = vehicle.Offset with { X = across };
        vehicle.StopMoves();
        // A move stopped halfway may have left the vehicle squeezed.
        vehicle.Scale = Vector2.One;
        // Only a drive forward is animated; a step back, or none, is set at once and without
        // sound.
        if (!animate || target.X - vehicle.Offset.X <= 0.1f)
        {
            vehicle.Offset = target;
            return;
        }
        AudioManager.Instance.PlayAudioClip("AirplaneFlyby", fadeTime: 0.1f);
        vehicle.OffsetTo(target, 0.8f, Ease.InOutBack);
        vehicle.ScaleTo(new Vector2(0.8f, 1), 0.35f, Ease.InBack).Then(() => vehicle.ScaleTo(1, 0.35f));
    }

    /// The winner has 0. Who has not finished has -1, and no badge.
    public Task SetPlacement(int placementIndex, bool animate)
    {
        WinContainer.StopMoves();
        if (placementIndex < 0)
        {
            WinContainer.Offset = new(BadgeAside, 0);
            return Task.CompletedTask;
        }
        PlacementText.Text = $"{placementIndex + 1}";
        PlacementIcon.Picture = StandingsCard.Medals.ElementAtOrDefault(placementIndex);
        PlacementIcon.Active = PlacementIcon.Picture != null;
        // Without a medal the number stands on the lane itself.
        PlacementText.Style = PlacementIcon.Active ? Fonts.Title : Fonts.Title.In(SKColors.White, Hues.Ink);
        // An offset of 0 means that the badge is already in, so a repeated call or a changed place
        // updates it without another slide or firework.
        if (!animate || WinContainer.Offset.X == 0)
        {
            WinContainer.Offset = Vector2.Zero;
            return Task.CompletedTask;
        }
        // Places count from 0, so the first three get the firework. It runs beside the slide, and
        // the returned task covers only the slide.
        if (placementIndex <= LastCheeredPlace)
            Run(Cheer);
        return WinContainer.OffsetTo(Vector2.Zero, 0.35f, Ease.OutBack).Ended;
    }

    protected override void Resized()
    {
        var before = RaceField.Width;
        // At least 1, since the next resize divides by this width.
        RaceField.Width = Math.Max(1, Area.Width - TrackStart - AfterTrack);
        // Who has driven out of sight stays there.
        var across = VehicleRectTransform.Offset.X;
        // When the track grows from 610 to 800, a vehicle at 305 moves to 400, and one at 860 to
        // 1050, still 250 past the end.
        across = across > before ? across - before + RaceField.Width : across / before * RaceField.Width;
        VehicleRectTransform.Offset = VehicleRectTransform.Offset with { X = across };
    }

    /// <summary>
    /// Each appearance starts without a badge, so a place has to be set after it.
    /// </summary>
    protected override void Appeared() => SetPlacement(-1, animate: false).Forget();

    async Task Cheer(CancellationToken token)
    {
        await Game.Seconds(0.15f, token, Clock.Real);
        GoalFX.Play();
    }

    /// It reaches past both ends of the track, on which the middle of the vehicle runs.
    sealed class Lane(SKColor tone) : Node2D
    {
        const float Overhang = 46, Square = 13;

        protected override void Draw(SKCanvas canvas)
        {
            canvas.Box(new(-Overhang, 0, Area.Width + 2 * Overhang, Area.Height), Gaps.S, tone);
            for (var x = 0f; x < Area.Width; x += 2 * Gaps.L)
                canvas.Stroke(tone.Pale(0.6f), Gaps.XS / 2, x, Area.MidY, x + Gaps.L, Area.MidY);
            // The chequered finish.
            for (var i = 0; i < 2 * (int)(Area.Height / Square); i++)
            {
                // Two columns, filled row by row: `i % 2` is the column and `i / 2` the row. A
                // height of 52 gives four rows, and a square is white where column and row are
                // both even or both odd.
                var square = SKRect.Create(Area.Width + Overhang + i % 2 * Square, i / 2 * Square, Square, Square);
                canvas.Box(square, 0, i % 2 == i / 2 % 2 ? SKColors.White : Hues.Night);
            }
        }
    }
}
