using System.Globalization;
using Velundra.StandIn;

// A first argument that is missing or no whole number gives 5080; 0 lets the server pick a free
// port.
var port = args is [var wanted, ..] && int.TryParse(wanted, CultureInfo.InvariantCulture, out var number) ? number : 5080;
// How it behaves: "late" answers after three seconds, "broken" fails at everything.
var mood = args.ElementAtOrDefault(3) ?? "";
using var server = new Server(port)
{
    Games = Path.GetFullPath(args.ElementAtOrDefault(2) ?? "out/downloads"),
    Delay = TimeSpan.FromSeconds(mood == "late" ? 3 : 0),
    Status = _ => mood == "broken" ? 500 : 200,
};
server.Told = (request, status) => Console.WriteLine($"{status} {request.Method} {request.Path} {request.Body}");
server.Sent = (number, code) => Console.WriteLine($"A message for {number}: {code}");

// An app that keeps its things in this folder talks to this server.
var home = Directory.CreateDirectory(args.ElementAtOrDefault(1) ?? "out/server").FullName;
File.WriteAllText(Path.Combine(home, "settings.ini"), $"""
    [server]
    address = {server.Address}
    [games]
    address = {server.Address}/games
    [events]
    address = {server.Address}
    [design-events]
    address = {server.Address}/design-events
    [attribution]
    address = {server.Address}/attribution
    [sms]
    address = {server.Address}/test5/send_sms.php
    [parents]
    feed = {server.Address}/Parents/home-feed
    banners = {server.Address}/Parents/banners
    questions = {server.Address}/Parents/questions
    counsellors = {server.Address}/Parents/counsellors
    stories = {server.Address}/Parents/story
    pictures = {server.Address}/pictures/

    """);
Console.WriteLine($"The makers' stand-in listens at {server.Address}. To play against it: VELUNDRA_HOME={home} ./play");

var end = new TaskCompletionSource();
Console.CancelKeyPress += (_, key) =>
{
    // Otherwise the process would end at once; this way the await below finishes and the server is
    // disposed.
    key.Cancel = true;
    end.TrySetResult();
};
await end.Task;
