using System.Net;
using Wendlow.Server;

// Serves a world without a game beside it: [--folder DIR] [--listen ADDRESS], for instance 0.0.0.0 to let other machines in.
string? Option(string name) => Array.IndexOf(args, name) is >= 0 and var i && i + 1 < args.Length ? args[i + 1] : null;

if (GameContent.FindFault() is { } fault)
{
    Console.Error.WriteLine(fault);
    return 1;
}
var folder = Option("--folder") ?? Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData), "Wendlow", "world");
var listen = Option("--listen") is { } address ? IPAddress.Parse(address) : null;
await using var service = await Service.Start(folder, log: line => Console.WriteLine($"{DateTime.Now:HH:mm:ss} {line}"), listen: listen, others: new());
Console.WriteLine(service.Connection.Address);
// Whoever ends the process may do so at any moment.
await Task.Delay(Timeout.Infinite);
return 0;
