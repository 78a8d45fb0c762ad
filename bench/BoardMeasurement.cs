using System.Diagnostics;
using System.Globalization;
using Wendlow;
using Wendlow.Content;

namespace Bench;

/// Draws the board of a city in a real window, each frame anew. Without a display there is nothing to measure.
abstract class BoardMeasurement(int width, int height) : Measurement
{
    const int Warming = 20, Frames = 100;

    protected BoardGame Board { get; private set; } = null!;
    protected BoardData Data { get; private set; } = null!;
    protected BoardCamera Camera { get; private set; } = null!;

    protected virtual void Begin() { }

    public override Costs Measure()
    {
        if (Display.Missing() != null)
            return new([], 0);
        using var loop = new GameLoop();
        using var display = new Display(Name, width, height, fitsScreen: false);
        loop.Drawing = () => display.Show(loop);
        loop.Interface.Fit(display.TakeSize()!.Value);
        loop.Run(Build);
        var process = Process.GetCurrentProcess();
        var (times, before, work) = (new double[Frames], 0L, TimeSpan.Zero);
        for (var i = -Warming; i < Frames; i++)
        {
            if (i == 0)
                (before, work) = (GC.GetAllocatedBytesForCurrentThread(), process.TotalProcessorTime);
            var start = Stopwatch.GetTimestamp();
            loop.Stage.Changed = true;
            loop.Step();
            if (i >= 0)
                times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        var bytes = (GC.GetAllocatedBytesForCurrentThread() - before) / (double)Frames;
        process.Refresh();
        var (calls, triangles) = display.Costs;
        var processor = (process.TotalProcessorTime - work).TotalMilliseconds / Frames;
        return new(times, bytes, $"calls={calls}", $"triangles={triangles}", "processor=" + processor.ToString("0", CultureInfo.InvariantCulture));
    }

    async Task Build()
    {
        var content = GameContent.Load(GameContent.Folder);
        var (city, layouts) = (content.Cities[0], BoardLayouts.Of(content.Boards));
        Board = Engine.Scene.Current.Add(new BoardGame(content.Boards));
        Data = BoardData.Create(new(), layouts.Main, layouts.Landmark, layouts.SpecialDestination);
        Board.Init(Data, 1, firstCity: false);
        Board.InitLandmark(Picture.Shipped(city.Landmarks[0].Picture));
        Board.InitLocals([.. city.Locals.Select(local => Picture.Shipped(local.Picture))]);
        Board.PlayerItem!.Init(Picture.Shipped("woman-curly-hair"));
        await Engine.Scene.Current.Add(new SurroundingsView()).Init(content.Looks[0]);
        Camera = Engine.Scene.Current.Add(new BoardCamera());
        Begin();
    }
}
