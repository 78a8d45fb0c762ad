/*
 * Feeds avatars to the shared carousel: Init copies the config's items into a list, and Fill
 * passes each one to its cell.
 */
namespace Wendlow;

/// Faces to page through.
public sealed class CosmeticItemViewCarousel : ItemViewCarousel<Cosmetic, CosmeticItemView>
{
    public void Init(CosmeticItemConfigs cosmetics, int currentSelectedItem) => Init([.. cosmetics.CosmeticItems], currentSelectedItem);

    protected override void Fill(CosmeticItemView cell, Cosmetic data) => cell.Init(data);
}
