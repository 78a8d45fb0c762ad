using Wendlow;
using Wendlow.Content;

namespace Bench;

/// The board of a city on its table.
abstract class BoardMeasurement(int width, int height) : SceneMeasurement(width, height)
{
    protected BoardGame Board { get; private set; } = null!;
    protected BoardData Data { get; private set; } = null!;
    protected BoardCamera Camera { get; private set; } = null!;

    protected virtual void Begin() { }

    protected override async Task Build()
    {
        var content = GameContent.Load(GameContent.Folder);
        var city = content.Cities[0];
        var layouts = BoardLayouts.Of(content.Boards);
        Board = Engine.Scene.Current.Add(await BoardGame.Create(content.Boards));
        Data = BoardData.Create(new(), layouts.Main, layouts.Landmark, layouts.SpecialDestination);
        Board.Init(Data, 1, firstCity: false);
        Board.InitLandmark(Picture.Shipped(city.Landmarks[0].Picture));
        Board.InitLocals([.. city.Locals.Select(local => Picture.Shipped(local.Picture))]);
        Board.PlayerItem!.Init(Picture.Shipped("woman-curly-hair"));
        await Engine.Scene.Current.Add(new SurroundingsView()).Init(new(), [content.Looks[0]], WendlowManager.StoredImageCache);
        Camera = Engine.Scene.Current.Add(new BoardCamera());
        Begin();
    }
}
