namespace Wendlow;

/// An offer that is paid with films. Each period has all of them anew, whenever they were watched.
public abstract class FilmOfferFeatureContent : OfferFeatureContent
{
    public IReadOnlyList<RewardedAdPlacement> Films { get; set; } = [];

    /// Also with `IsLifetimeCap` the count begins anew.
    public override void Activate(IFeature feature)
    {
        Economy?.UpdateItem(Create(0));
        foreach (var film in Films)
            if (film.MaxAmount - Economy?.AmountOf(film) is > 0 and var used)
                Economy!.AddItem(film.Create(used));
    }

    public override void StartSession(IFeature feature)
    {
        base.StartSession(feature);
        foreach (var film in Films)
            film.RenewedAt = (feature as IPeriodConfig)?.EndTime(OlvixApi.AssumedBackendTime);
    }
}
