namespace Wendlow;

/// The crosshair over a local whom the player may raid. While it is shown it can be clicked.
public sealed class LocalSight : Node3D
{
    public LocalSight(ItemOnStand itemOnStand)
    {
        ItemOnStand = itemOnStand;
        Active = false;
        Hit = new(new(-0.35f), new(0.35f));
        var mark = new Image(Picture.Shipped("bullseye")) { DieCut = true, Solid = false, Anchor = Anchor.Center, Size = new(56) };
        Add(new Panel3D(new Node2D { Size = default, Children = [mark] }));
    }

    public ItemOnStand ItemOnStand { get; }
}
