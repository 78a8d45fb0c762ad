namespace Wendlow;

/// Stands in the place of what the service has not brought.
public sealed class NoConnectionCard : Card
{
    public NoConnectionCard()
    {
        Active = false;
        Padding = Gaps.L;
        Align = Align.Center;
        Children = [new Emptiness(Picture.Shipped("satellite-antenna"), Terms.Get("NetworkErrorTitle"), Terms.Get("ErrorMsg"))];
    }
}
