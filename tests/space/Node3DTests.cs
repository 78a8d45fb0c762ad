/*
 * Fixes the conventions of Node3D for angles, parents and places. AssertNear compares by distance
 * with a tolerance of 0.001, and the camera tests use it too.
 */
namespace Tests;

public sealed class Node3DTests : IDisposable
{
    readonly GameLoop _loop = new();

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void Yaw_turns_right_and_pitch_looks_down()
    {
        AssertNear(Vector3.UnitX, new Node3D { Angles = new(0, 90, 0) }.Forward);
        AssertNear(-Vector3.UnitY, new Node3D { Angles = new(90, 0, 0) }.Forward);
        // Angles read back between 0 and 360: -10 becomes 350 and 380 becomes 20.
        AssertNear(new(350, 20, 30), new Node3D { Angles = new(-10, 380, 30) }.Angles);
    }

    [Fact]
    public void A_node_that_changes_its_parent_can_keep_its_place()
    {
        var old = new Node3D { Position = new(5, 0, 0), Scale = new(-2, 2, 2) };
        var next = new Node3D { Angles = new(0, 90, 0), Position = new(0, 3, 0) };
        var child = old.Add(new Node3D { Position = new(1, 0, 0) });
        // The parent's mirrored scale counts: 5 + 1 * -2 = 3.
        AssertNear(new(3, 0, 0), child.WorldPosition);

        child.MoveTo(next, keepPlace: true);
        AssertNear(new(3, 0, 0), child.WorldPosition);

        // Raising the new parent by 1 lifts the child by 1, which proves that it really hangs
        // there now.
        next.Position = new(0, 4, 0);
        AssertNear(new(3, 1, 0), child.WorldPosition);
        AssertNear(new(1, 2, 3), child.ToLocal(child.ToWorld(new(1, 2, 3))));
    }

    [Fact]
    public void Looking_nowhere_changes_nothing()
    {
        var node = new Node3D { Angles = new(0, 40, 0) };
        // A zero vector has no direction, so the node keeps its yaw of 40.
        node.LookAlong(Vector3.Zero);
        AssertNear(new(0, 40, 0), node.Angles);
        node.LookAlong(new(-3, 0, 0));
        // Positive x is a yaw of 90, so negative x is 270.
        AssertNear(new(0, 270, 0), node.Angles);
    }

    internal static void AssertNear(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 0.001f, $"Expected {expected}, but it is {actual}.");
}
