namespace Wendlow.Server;

/// Keeps a world's folder to one service. The system lets go of it when the process ends, however that happens.
static class FolderClaim
{
    public static IDisposable Take(string folder)
    {
        PrivateFiles.CreateFolder(folder);
        var mark = Path.Combine(folder, "served");
        try
        {
            return FileErrors.Patiently(() => new FileStream(mark, FileMode.OpenOrCreate, FileAccess.Read, FileShare.None));
        }
        catch (IOException e) when (FileErrors.FaultOf(e) == null && File.Exists(mark))
        {
            throw new WorldTakenException(folder, e);
        }
    }
}

/// Another program serves this world.
public sealed class WorldTakenException(string folder, Exception cause)
    : IOException($"The world in {folder} is open already. Close the game that plays in it, then try again.", cause);
