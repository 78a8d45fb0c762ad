namespace Vistrel;

/// Brings its parent in front of the parent's siblings each time that it appears.
public sealed class ViewStacker : Node
{
    public static void BringToFront(Node? view) => view?.MoveToIndex(int.MaxValue);

    protected override void Appeared() => BringToFront(Parent);
}
