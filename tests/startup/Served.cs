using Wendlow.Content;

namespace Tests.Startup;

/// Content for a service that tells the game more than it has shipped with.
static class Served
{
    public static GameContent With(string setting, string json)
    {
        var folder = Directory.CreateTempSubdirectory("content").FullName;
        try
        {
            foreach (var file in Directory.GetFiles(GameContent.Folder, "*.json", SearchOption.AllDirectories))
            {
                var copy = new FileInfo(Path.Combine(folder, Path.GetRelativePath(GameContent.Folder, file)));
                copy.Directory!.Create();
                File.Copy(file, copy.FullName);
            }
            File.WriteAllText(Path.Combine(folder, "settings", "served.json"), $$"""{ "{{setting}}": {{json}} }""");
            return GameContent.Load(folder);
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }
}
