namespace Velundra.Engine;

/// <summary>Can become transparent: a picture, a text, a whole group.</summary>
public interface IFadable
{
    float Alpha { get; set; }
}

/// <summary>Has a colour of its own.</summary>
public interface ITintable : IFadable
{
    Color Tint { get; set; }
}
