using Velundra.App;

// For the starter beside it, which speaks for a program that couldn't.
const int Told = 3, Untold = 4;

Collector.Wait();
Content.Open();
Game.Prepare(typeof(Startup).Assembly);
Catalogue.ReadAhead();
try
{
    switch (args)
    {
        case []:
            Startup.Play(Startup.FirstScene, edit: false);
            return 0;
        case [var link] when AppLinks.IsLink(link):
            Startup.Play(Startup.FirstScene, edit: false, link);
            return 0;
        case ["--notices"]:
            // The system has woken this program for a reminder. Where the app is open, that sees to it; else nobody asks again.
            if (Reminding.Show(() => !Startup.IsOpen, tries: 20).GetAwaiter().GetResult() is { } tapped)
            {
                Startup.Play(Startup.FirstScene, edit: false, tapped);
            }
            return 0;
        case ["--downloads", var place]:
            return Downloads.Pack(place);
        case [var scene] when !scene.StartsWith('-'):
            Workbench.NeedScene(scene);
            Startup.Play(scene, edit: true);
            return 0;
        default:
            return Workbench.Run(args, Startup.Begin, Catalogue.Problems);
    }
}
catch (UsageException problem)
{
    Log.Tell(problem.Message);
    return 2;
}
catch (IncompleteException problem)
{
    Log.Tell(problem.Message);
    return Desktop.Alert("Velundra", $"ولوندرا کامل نیست.\nلطفاً فایل فشرده را دوباره باز کنید؛ شاید دیسک پر بوده است.\n\n{problem.Message}") ? Told : Untold;
}
catch (NoWindowException problem)
{
    Log.Tell($"Velundra finds no screen to open its window on: {problem.Message}");
    return Desktop.Alert("Velundra", $"ولوندرا نتوانست پنجره‌اش را باز کند.\nلطفاً دستگاه را یک بار خاموش و روشن کنید.\n\n{problem.Message}") ? Told : Untold;
}
catch (Exception fault) when (args is not [['-', ..], ..])
{
    // A family has no terminal in which it could read what went wrong.
    Log.Tell(fault.ToString());
    return Desktop.Alert("Velundra", $"ولوندرا به مشکلی برخورد و بسته شد.\nچیزهایی که بچه به دست آورده محفوظ است؛ لطفاً دوباره بازش کنید.\n\n{fault.Message}") ? Told : Untold;
}
