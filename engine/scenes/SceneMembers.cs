/*
 * Turns the attributes and child elements of a component's XML element into member values. Set
 * takes the attributes first: plain values are read and stored at once, while names of other
 * objects go to SceneReferences, which sets them when the objects stand. Child elements then go to
 * SetRecords, which finds or makes a record and calls Set on it in turn, so records may nest. What
 * can't be used is told to the source with its place, and reading goes on with the next attribute
 * or element.
 */
using System.Xml.Linq;

namespace Velundra.Engine;

/// <summary>Gives a component, or a record in one, the values that a scene file writes for it.</summary>
internal static class SceneMembers
{
    public static void Set(object owner, XElement element, SceneSource source, SceneReferences references, SceneObject near)
    {
        foreach (var attribute in element.Attributes())
        {
            var name = attribute.Name.LocalName;
            var text = source.Fill(attribute.Value);
            if (name is "when" or "as")
            {
                // SceneReader has its own use for these two words; looked up as members, they
                // would be told as unknown.
                continue;
            }
            if (name == "enabled" && owner is Component component)
            {
                // Any word but true and yes switches it off, a misspelt one too. A record is no
                // Component, so its enabled is looked up like other members.
                component.Enabled = text is "true" or "yes";
            }
            else if (Members.Named(owner.GetType(), name) is not { } member)
            {
                source.Tell(attribute, Lacks(owner, name));
            }
            else if (source.IsFromOutside(attribute.Value) && IsClosed(owner, member))
            {
                source.Tell(attribute, $"A downloaded scene can't set {member.Name}");
            }
            else if (SceneValues.IsReference(member.Type))
            {
                // The object named may stand further down in the file, so this is only noted until
                // the tree is built.
                references.Add(owner, member, text, attribute, source, near);
            }
            else
            {
                SetValue(owner, member, text, attribute, source);
            }
        }
        if (owner is Animator animator && element.HasElements)
        {
            var written = AnimationReader.Read(
                element.Elements(), source.File, animator.Animations, (line, text) => source.Tell(line, text), source.IsDownloaded);
            // Animations set before, as when a part's user adds to its Animator, are joined with
            // the new ones. The elements are used up here and must not reach SetRecords.
            animator.Animations = animator.Animations?.With(written) ?? written;
            return;
        }
        foreach (var child in element.Elements())
        {
            SetRecords(owner, child, source, references, near);
        }
    }

    /// <summary>One of the app's own parts may hold what bundles can't have; then no word of theirs reaches it: it could be a key.</summary>
    private static bool IsClosed(object owner, Member member) => member.IsClosedToBundles
        || (owner is Component && (SceneValues.ItemOf(member.Type) ?? member.Type) == typeof(string) && !ComponentTypes.IsOpenToBundles(owner.GetType()));

    private static string Lacks(object owner, string name) =>
        $"{owner.GetType().Name} has no {name}{Similar.To(name, Members.Of(owner.GetType()).Select(member => member.Name))}";

    private static void SetValue(object owner, Member member, string text, XAttribute place, SceneSource source)
    {
        try
        {
            member.Set(owner, SceneValues.Read(member.Type, text, source.FolderOf(place)));
        }
        catch (Exception error)
        {
            // A value that can't be read or set costs this one attribute; the component keeps its
            // others.
            source.Tell(place, $"{member.Name}: {(error.InnerException ?? error).Message}");
        }
    }

    /// <summary>&lt;steps&gt;&lt;Step …/&gt;&lt;Step …/&gt;&lt;/steps&gt; fills a list of plain records.</summary>
    private static void SetRecords(object owner, XElement element, SceneSource source, SceneReferences references, SceneObject near)
    {
        var member = Members.Named(owner.GetType(), element.Name.LocalName);
        if (member is null)
        {
            source.Tell(element, Lacks(owner, element.Name.LocalName));
            return;
        }
        if (source.IsDownloaded && IsClosed(owner, member))
        {
            source.Tell(element, $"A downloaded scene can't set {member.Name}");
            return;
        }
        if (SceneValues.IsNamed(SceneValues.ItemOf(member.Type) ?? member.Type))
        {
            // Whoever could write a record out could make it say anything.
            source.Tell(element, $"{member.Name} is named in an attribute, not written out");
            return;
        }
        if (SceneValues.ItemOf(member.Type) is not { } item)
        {
            // A record already there is filled further, so values that aren't written stay. It is
            // set back afterwards because a struct comes out of Get as a boxed copy, and changes
            // to that alone would be lost.
            if ((member.Get(owner) ?? NewRecord(member.Type, element, source)) is { } one)
            {
                Set(one, element, source, references, near);
                member.Set(owner, one);
            }
            return;
        }
        // Three Step elements give three records in the order of the file, and the new list takes
        // the place of the old. A record that can't be made is told and left out.
        var records = new List<object?>();
        foreach (var child in element.Elements())
        {
            if (item == typeof(string))
            {
                records.Add(source.Fill(child.Value));
                continue;
            }
            if (NewRecord(item, child, source) is { } record)
            {
                Set(record, child, source, references, near);
                records.Add(record);
            }
        }
        member.Set(owner, SceneValues.Collect(member.Type, item, records));
    }

    private static object? NewRecord(Type type, XElement element, SceneSource source)
    {
        // A struct can be created without a declared constructor; a class needs a public one that
        // takes nothing.
        if (type.IsValueType || type.GetConstructor([]) is not null)
        {
            return Activator.CreateInstance(type);
        }
        source.Tell(element, $"A {type.Name} is named in an attribute, not written out");
        return null;
    }
}
