namespace Wendlow;

/// The picture of a souvenir from any city, loaded when it is wanted.
sealed class SouvenirImage : Image
{
    public SouvenirItemConfig? Souvenir
    {
        get;
        set
        {
            field = value;
            Picture = null;
            if (value != null)
                Load(value).Forget();
        }
    }

    async Task Load(SouvenirItemConfig souvenir)
    {
        var picture = await souvenir.Visuals.GetIconAsync(Game.RunToken);
        if (Souvenir == souvenir)
            Picture = picture;
    }
}
