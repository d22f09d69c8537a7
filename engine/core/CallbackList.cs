namespace Velundra.Engine;

/// <summary>Components that want one callback. It may change while it is being called.</summary>
internal sealed class CallbackList(Callbacks callback, Action<Component> call)
{
    private readonly List<Component?> components = [];
    private readonly Dictionary<Component, int> places = [];

    public void Clear()
    {
        components.Clear();
        places.Clear();
    }

    public void Add(Component component)
    {
        if (CallbackTable.Has(component, callback) && !places.ContainsKey(component))
        {
            places[component] = components.Count;
            components.Add(component);
        }
    }

    public void Remove(Component component)
    {
        if (places.Remove(component, out var place))
        {
            components[place] = null;
        }
    }

    /// <summary>What joins meanwhile waits for the next round.</summary>
    public void CallAll()
    {
        var count = components.Count;
        var gaps = 0;
        for (var i = 0; i < count; i++)
        {
            if (components[i] is not { } component)
            {
                gaps++;
            }
            else if (component.IsStarted)
            {
                Lifecycle.Try(component, call);
            }
        }
        if (gaps > 0)
        {
            Compact();
        }
    }

    private void Compact()
    {
        components.RemoveAll(component => component is null);
        for (var i = 0; i < components.Count; i++)
        {
            places[components[i]!] = i;
        }
    }
}
