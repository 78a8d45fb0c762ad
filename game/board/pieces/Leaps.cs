namespace Wendlow;

/// How pieces come onto the board and leave it: in a high arc out of nothing, and back into it.
static class Leaps
{
    const float Time = 0.6f;

    public static Clip FromBus(Node3D body) => Leap("PlayerJumpFromBus", body, 0, 1);

    public static Clip IntoBus(Node3D body) => Leap("PlayerJumpIntoBus", body, 1, 0);

    static Clip Leap(string name, Node3D body, float from, float to) => new Clip(name, Time)
        .Track(0, Time, t => body.Position = new(0, 3.6f * t * (1 - t), 0), 0, 1, Ease.Linear)
        .Track(0, Time, size => body.Scale = new(size), from, to, to > from ? Ease.OutBack : Ease.InBack);
}
