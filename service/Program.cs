using System.Net.Sockets;
using Wendlow.Server;

// Serves a world without a game beside it, or lets a guest into it.
if (Arguments.Read(args) is not { } asked)
    return Fail(Arguments.Usage, 2);
var folder = asked.Folder ?? Path.Combine(
    Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Wendlow", "world");
try
{
    return asked.Guest is { } guest ? LetIn(guest) : await Serve();
}
catch (Exception e) when (e is IOException or UnauthorizedAccessException or StorageException)
{
    return Fail(e.Message);
}
catch (SocketException e)
{
    return Fail($"The service cannot listen on {asked.Listen}: {e.Message}");
}

int LetIn(string guest)
{
    var file = Path.GetFullPath($"{guest}.world.json");
    var connection = Guests.Add(folder, guest, file, asked.Host, asked.Inviter, Complain);
    Console.WriteLine($"Give {file} to {guest} and nobody else. It leads to {connection.Address}");
    Console.WriteLine("She gets in while the service runs with --listen 0.0.0.0.");
    return 0;
}

async Task<int> Serve()
{
    if (GameContent.FindFault() is { } fault)
        return Fail(fault);
    await using var service = await Service.Start(folder, log: Tell, listen: asked.Listen, warn: Complain, others: new(), error: Complain);
    Console.WriteLine(service.Connection.Address);
    // Whoever ends the process may do so at any moment.
    await Task.Delay(Timeout.Infinite);
    return 0;
}

static void Tell(string line) => Console.WriteLine($"{DateTime.Now:HH:mm:ss} {line}");

static void Complain(string line) => Console.Error.WriteLine($"{DateTime.Now:HH:mm:ss} {line}");

static int Fail(string line, int code = 1)
{
    Console.Error.WriteLine(line);
    return code;
}
