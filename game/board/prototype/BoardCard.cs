/*
 * Moves a card in two stages, first up and aside, then to the point that lies under a node of the
 * interface. `Awake` notes where the card began, and `ResetAnimation` puts it back there.
 */
namespace Wendlow;

/// A card of the mock-up that slips off its pile and flies to a place of the interface. K sends it off, L brings it back.
public sealed class BoardCard : Node3D
{
    const float Slip = 0.2f, Flight = 0.4f;

    Vector3 _startPosition, _startRotation;

    public required FlatCamera WorldCamera { get; init; }
    public required FlatCamera ScreenCamera { get; init; }
    public Node? TestTarget { get; init; }
    public Vector3 EndRotation { get; init; }
    public Vector3 EndScale { get; init; } = Vector3.One;

    public Task AnimateCard(Node target) => Run(async token =>
    {
        // The target belongs to the other camera's world, so the way leads over the screen. It is
        // measured once; a target that moves later is not followed.
        var point = WorldCamera.ScreenToWorld(ScreenCamera.WorldToScreen(target.WorldPosition));
        this.PositionTo(Position + new Vector3(0, 0.2f, 0) - 0.9f * Right, Slip);
        this.TurnBy(new(0, 5, 10), Slip);
        await Game.Seconds(Slip, token);
        this.StopMoves(finish: true);
        this.MoveTo(point, Flight);
        this.TurnTo(EndRotation, Flight);
        // The more the camera sees, the larger the card must be to fill the same share of the
        // screen.
        await this.ScaleTo(EndScale * WorldCamera.OrthographicSize, Flight).Ended;
    }).Ended;

    public void ResetAnimation()
    {
        // The routine has to stop too, or it would still begin the flight after the slip.
        StopAll();
        this.StopMoves();
        Position = _startPosition;
        Angles = _startRotation;
        Scale = Vector3.One;
    }

    protected override void Awake()
    {
        _startPosition = Position;
        _startRotation = Angles;
    }

    protected override void Update()
    {
        if (Keys.Typed.Contains('k', StringComparison.OrdinalIgnoreCase) && TestTarget != null)
            AnimateCard(TestTarget).Forget();
        if (Keys.Typed.Contains('l', StringComparison.OrdinalIgnoreCase))
            ResetAnimation();
    }
}
