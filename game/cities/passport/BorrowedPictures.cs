namespace Wendlow;

/// The passport pictures of a city that is not on the table. Whoever shows its page borrows them, and gives them back afterwards.
sealed class BorrowedPictures(CreateBlurredSpriteAsset blur, BackgroundImageCache images)
{
    CityConfig? _city;
    Task _loading = Task.CompletedTask;

    /// Gives back those of the city before. The load goes on when the caller stops waiting, so none is left half done.
    public Task Borrow(CityConfig city)
    {
        GiveBack();
        _city = city;
        return _loading = city.LoadPassportImages(blur, images, Game.RunToken, loadLandmarkImage: true);
    }

    public void GiveBack()
    {
        if (_city != null)
            Release(_city, _loading).Forget();
        _city = null;
    }

    async Task Release(CityConfig city, Task loading)
    {
        await loading.Settled();
        city.UnloadPassportImages(images, unloadLandmarkImage: true);
    }
}
