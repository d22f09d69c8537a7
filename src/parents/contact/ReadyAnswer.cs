namespace Velundra.Parents.Contact;

/// <summary>A question of many families. A tap shows its answer, another hides it.</summary>
public sealed class ReadyAnswer : Component
{
    public Label question = null!;
    public Label answer = null!;
    public SceneObject more = null!;
    public SceneObject less = null!;

    public void Turn()
    {
        var opens = !answer.Object.ActiveSelf;
        (answer.Object.ActiveSelf, less.ActiveSelf, more.ActiveSelf) = (opens, opens, !opens);
    }
}
