using Velundra.App;

switch (args)
{
    case []:
        return Startup.Play(Startup.FirstScene);
    case [var scene] when !scene.StartsWith('-'):
        return Startup.Play(scene);
    default:
        return Workbench.Run(args, Startup.Begin);
}
