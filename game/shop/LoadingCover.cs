namespace Wendlow;

/// Lies over a shop while a purchase runs.
public sealed class LoadingCover : Node2D
{
    public LoadingCover()
    {
        Active = false;
        Children = [new Cover(), new LoadingIcon { Size = new(220), Active = true }];
    }
}
