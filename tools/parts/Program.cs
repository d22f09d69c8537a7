using System.Text.RegularExpressions;
using Velundra.Parts;

// What exists to make games of, from the sources alone: works also while the app doesn't build.
var sources = new Sources(args[0]);
var words = args[1..];
var parts = sources.Parts().ToList();
// What games are made of comes before what that is made of.
string[] order = ["src/kit/patterns", "src/kit", "src/games", "src/ui", "src/services", "tools/art", "engine", ""];
var found = false;
if (words is [])
{
    foreach (var folder in InOrder(parts.Where(part => !part.IsSpare)).GroupBy(part => part.Folder))
    {
        Console.WriteLine($"\n{folder.Key}");
        foreach (var line in Lines(folder.Select(part => part.Name).Distinct()))
        {
            Console.WriteLine($"  {line}");
        }
    }
    Console.WriteLine("\n./dev parts WORD shows how they are used: a name, a folder, or what you are after, such as drag, water or count.");
    return 0;
}
Show("", parts.Where(part => !part.IsSpare && Array.TrueForAll(words, part.Names)));
Show("These say more of it", parts.Where(part => !part.IsSpare && !Array.TrueForAll(words, part.Names) && Array.TrueForAll(words, part.Tells)));
Show("These wait for their first scene: never tried in a game", parts.Where(part => part.IsSpare && Array.TrueForAll(words, part.Tells)));
if (!found)
{
    Console.WriteLine($"Nothing is called \"{string.Join(' ', words)}\" or speaks of it. Try fewer words, or another one for it; ./dev parts lists all names.");
}
return found ? 0 : 1;

IOrderedEnumerable<Part> InOrder(IEnumerable<Part> chosen) =>
    chosen.OrderBy(part => Array.FindIndex(order, part.Folder.StartsWith)).ThenBy(part => part.Folder, StringComparer.Ordinal).ThenBy(part => part.Name, StringComparer.OrdinalIgnoreCase);

IEnumerable<string> Lines(IEnumerable<string> names)
{
    var line = "";
    foreach (var name in names)
    {
        if (line.Length + name.Length > 120)
        {
            yield return line;
            line = "";
        }
        line += line.Length > 0 ? $", {name}" : name;
    }
    yield return line;
}

void Show(string title, IEnumerable<Part> chosen)
{
    var folder = "";
    foreach (var part in InOrder(chosen))
    {
        if (folder.Length == 0 && title.Length > 0)
        {
            Console.WriteLine($"\n\n===== {title} =====");
        }
        if (folder != part.Folder)
        {
            Console.WriteLine($"\n{part.Folder}");
        }
        (folder, found) = (part.Folder, true);
        var lines = new[] { part.Summary, part.Example, part.Fields?.Invoke() ?? "" }.Where(line => line.Length > 0);
        Console.WriteLine($"  {part.Name,-22} {string.Join($"\n{"",25}", lines)}");
    }
}

namespace Velundra.Parts
{
    /// <param name="Fields">What a scene can set, or code can say.</param>
    /// <param name="Text">All that is said of it and of its members.</param>
    internal sealed record Part(string Folder, string Name, string Summary, string Example, Func<string>? Fields = null, string Text = "")
    {
        /// <summary>What others call it.</summary>
        private static readonly Dictionary<string, string> Here = new(StringComparer.OrdinalIgnoreCase)
        {
            ["drag"] = "carried",
            ["spawn"] = "copy",
            ["instantiate"] = "copy",
            ["prefab"] = "template",
            ["collision"] = "contact",
            ["trigger"] = "contact",
            ["click"] = "tap",
            ["swipe"] = "drag",
            ["timer"] = "wait",
            ["coroutine"] = "routine",
            ["animation"] = "animator",
            ["rigidbody"] = "body",
            ["score"] = "skill",
            ["say"] = "speaks",
        };

        /// <summary>No game was made with it yet.</summary>
        public bool IsSpare => Folder.StartsWith(Sources.Spare);

        public bool Names(string word) => IsIn($"{Folder} {Name} {Summary}", word);

        public bool Tells(string word) => IsIn($"{Folder} {Name} {Summary} {Text}", word);

        /// <summary>The word, what it is called here, or another form of it: "carry" finds what is carried.</summary>
        private static bool IsIn(string text, string word) =>
            text.Contains(word.EndsWith('y') && word.Length > 3 ? word[..^1] + "i" : word, StringComparison.OrdinalIgnoreCase)
            || text.Contains(word, StringComparison.OrdinalIgnoreCase)
            || (Here.TryGetValue(word, out var other) && text.Contains(other, StringComparison.OrdinalIgnoreCase));
    }

    internal sealed partial class Sources(string root)
    {
        private const int Widest = 150;

        public const string Spare = "src/spare";

        private readonly List<(string Folder, string File, string Text)> files =
        [
            .. from top in (string[])["engine", "src", "tools/art/src", "tools/art/examples"]
               from file in Directory.EnumerateFiles(Path.Combine(root, top), "*", SearchOption.AllDirectories)
               where Path.GetExtension(file) is ".cs" or ".xml" or ".js" or ".tune" || Path.GetFileName(file) == "effects.txt"
               let place = Path.GetRelativePath(root, Path.GetDirectoryName(file)!).Replace('\\', '/')
               where !place.Contains("/obj") && !place.Contains("/bin")
               select (place, Path.GetFileName(file), File.ReadAllText(file)),
        ];

        public IEnumerable<Part> Parts() => Templates().Concat(Classes()).Concat(Painters()).Concat(Sounds());

        /// <summary>Everybody may use it: neither a game's own nor the app's screens.</summary>
        private static bool IsShared(string folder) =>
            folder.StartsWith("engine") || folder.StartsWith("src/services") || folder.StartsWith("src/kit")
            || folder.StartsWith("src/ui") || folder.StartsWith(Spare) || $"{folder}/".Contains("/common/");

        private IEnumerable<Part> Templates() =>
            from file in files
            where file.File.EndsWith(".xml") && IsShared(file.Folder) && Regex.IsMatch(file.Text, @"^\s*(<!--.*?-->\s*)*<Part\b", RegexOptions.Singleline)
            let name = Path.GetFileNameWithoutExtension(file.File)
            let comment = Regex.Match(file.Text, "^\\s*<!--(.*?)-->", RegexOptions.Singleline).Groups[1].Value
            let written = Regex.Match(comment, $"<Use template=\"{Regex.Escape(name)}\"[^>]*>").Value
            select new Part(
                file.Folder,
                name,
                FirstSentence(comment.Split("<Use ")[0]),
                written.Length > 0 ? written : InScene($"<Use template=\"{name}\"") ?? $"<Use template=\"{name}\" />");

        private IEnumerable<Part> Classes()
        {
            var classes = files.Where(file => file.File.EndsWith(".cs"))
                .SelectMany(file => Class().Matches(file.Text).Select(found => (file.Folder, Found: found, Name: found.Groups["name"].Value)))
                // Of a class in several files, the one that says what it is.
                .GroupBy(one => (one.Folder, one.Name)).Select(parts => parts.MaxBy(one => one.Found.Groups["base"].Success))
                .ToArray();
            var bodies = files.Where(file => file.File.EndsWith(".cs"))
                .SelectMany(file => Class().Matches(file.Text).Select(found => (Key: (file.Folder, found.Groups["name"].Value), Body: BodyOf(file.Text, found))))
                .ToLookup(one => one.Key, one => one.Body);
            var bases = classes.Where(one => one.Found.Groups["base"].Success).DistinctBy(one => one.Name).ToDictionary(one => one.Name, one => one.Found.Groups["base"].Value);
            foreach (var (place, found, name) in classes.Where(one => IsShared(one.Folder)))
            {
                var isStatic = found.Groups["kind"].Value.Contains("static");
                var isComponent = !isStatic && IsComponent(name);
                // Of the engine, what scenes are made of and what code calls by its class.
                if (!isComponent && place.StartsWith("engine") && !isStatic)
                {
                    continue;
                }
                var comment = Regex.Replace(found.Groups["comment"].Value, @"^\s*///", "", RegexOptions.Multiline);
                var body = string.Concat(bodies[(place, name)]);
                // Elsewhere another class may bear this name.
                var others = classes.Where(one => one.Name == name && one.Folder != place).Select(one => one.Folder).ToArray();
                bool IsOurs(string folder) => !Array.Exists(others, other => $"{folder}/".StartsWith($"{other}/"));
                var example = found.Groups["kind"].Value.Contains("abstract") ? files.Where(file => IsOurs(file.Folder)).OrderBy(file => file.Folder.StartsWith(Spare)).Select(file => Regex.Match(file.Text, $@"class \w+ : {name}\b").Value).FirstOrDefault(text => text.Length > 0)
                    : isComponent ? InScene($"<{name}", IsOurs) ?? $"<{name} />"
                    : Call(".cs", $"{name}.", IsOurs, call => Regex.IsMatch(call, @"^[\w.]+[(<]") && Regex.IsMatch(body, $@"public (static|const) [^=\n]*\b{Regex.Match(call, @"\.(\w+)").Groups[1].Value}\b")) ?? Call(".cs", $"new {name}(", IsOurs);
                string Fields() => isComponent ? string.Join(", ", Field().Matches(body).Select(field => Spaces().Replace(field.Groups["field"].Value, " ")))
                    : isStatic ? string.Join($"\n{"",25}", Extension().Matches(body).Select(found => OnThing(found.Groups["name"].Value)).Distinct()) : "";
                var members = string.Join(' ', Member().Matches(body).Select(member => member.Value));
                yield return new Part(place, name, FirstSentence(comment), example ?? "", Fields, $"{comment} {members}");
            }

            bool IsComponent(string name) => bases.TryGetValue(name, out var above) && (above == "Component" || (above != name && IsComponent(above)));
        }

        /// <summary>From its head to that of the next one in the file.</summary>
        private static string BodyOf(string text, Match found)
        {
            var start = found.Index + found.Length;
            var next = Class().Match(text, start);
            return next.Success ? text[start..next.Index] : text[start..];
        }

        /// <summary>Effects and tunes by the names that scenes write; what is spoken stands in the tables of lines.</summary>
        private IEnumerable<Part> Sounds() =>
            (from file in files
             where file.File == "effects.txt" && IsShared(file.Folder)
             from Match found in Regex.Matches(file.Text, @"^([\w-]+)[ \t]+#[ \t]*(.+)$", RegexOptions.Multiline)
             select new Part(file.Folder, $"{Path.GetFileName(file.Folder)}/{found.Groups[1].Value}", found.Groups[2].Value.Trim(), ""))
            .Concat(
                from file in files
                where file.File.EndsWith(".tune") && IsShared(file.Folder)
                select new Part(file.Folder, $"{Path.GetFileName(file.Folder)}/{Path.GetFileNameWithoutExtension(file.File)}", file.Text.Split('\n')[0].TrimStart('#', ' '), ""));

        /// <summary>What drawings.js can import.</summary>
        private IEnumerable<Part> Painters()
        {
            var all = File.ReadAllText(Path.Combine(root, "tools/art/index.js"));
            return from file in files
                   where file.Folder == "tools/art/src"
                   let isWhole = all.Contains($"export * from \"./src/{file.File}\"")
                   from Match found in Painter().Matches(file.Text)
                   let name = found.Groups["name"].Value
                   where isWhole || Regex.IsMatch(all, $@"export \{{[^}}]*\b{name}\b[^}}]*\}}")
                   let comment = Regex.Replace(found.Groups["comment"].Value, "^//", "", RegexOptions.Multiline)
                   let given = $"{name}({Spaces().Replace(found.Groups["given"].Value, " ")})"
                   select new Part("tools/art", name, FirstSentence(comment), Call(".js", $"{name}(") ?? "", () => given);
        }

        /// <summary>How a scene writes it: the shortest that gives it a value, games before all others.</summary>
        private string? InScene(string beginning, Func<string, bool>? isMeant = null) => Best(
            from file in files
            where file.File.EndsWith(".xml") && isMeant?.Invoke(file.Folder) != false
            from start in Starts(file.Text, beginning)
            let end = file.Text.IndexOf('>', start)
            where end > 0 && !(char.IsLetterOrDigit(file.Text[start + beginning.Length]) || file.Text[start + beginning.Length] == '_')
            select (file.Folder, file.Text[start..(end + 1)]));

        /// <summary>How code calls it, to the closing bracket.</summary>
        private string? Call(string ending, string beginning, Func<string, bool>? isMeant = null, Func<string, bool>? isTrue = null) => Best(
            from file in files
            where file.File.EndsWith(ending) && isMeant?.Invoke(file.Folder) != false && file.Text.Contains(beginning)
                  && (ending != ".js" || Regex.IsMatch(file.Text, $@"^import \{{[^}}]*\b{beginning.TrimEnd('(')}\b[^}}]*\}} from", RegexOptions.Multiline))
            from start in Starts(file.Text, beginning)
            where start == 0 || !(char.IsLetterOrDigit(file.Text[start - 1]) || file.Text[start - 1] is '.' or '"' or '_')
            let end = EndOfCall(file.Text, start)
            where end > 0 && isTrue?.Invoke(file.Text[start..end]) != false
            select (file.Folder, file.Text[start..end]));

        /// <summary>How code writes what every thing, list or speaker can do, such as <c>thing.Hop()</c>.</summary>
        private string OnThing(string name) => Best(
            from file in files
            where file.File.EndsWith(".cs") && file.Text.Contains($".{name}(")
            from Match found in Regex.Matches(file.Text, $@"\b\w+[?!]?(?=\.{name}\()")
            let end = EndOfCall(file.Text, found.Index)
            where end > 0
            select (file.Folder, file.Text[found.Index..end])) ?? $".{name}(…)";

        private static string? Best(IEnumerable<(string Folder, string Text)> uses) =>
            (from use in uses
             let text = Spaces().Replace(use.Text, " ")
             where text.Length <= Widest && !text.Contains("=\"{")
             orderby text.Contains('=') || text.Contains('(') ? 0 : 1, use.Folder.StartsWith("src/games") ? 0 : 1, text.Length
             select text).FirstOrDefault();

        private static IEnumerable<int> Starts(string text, string word)
        {
            for (var at = text.IndexOf(word, StringComparison.Ordinal); at >= 0; at = text.IndexOf(word, at + 1, StringComparison.Ordinal))
            {
                yield return at;
            }
        }

        private static int EndOfCall(string text, int start)
        {
            for (var (i, depth) = (start, 0); i < text.Length && i - start < Widest * 2; i++)
            {
                depth += text[i] == '(' ? 1 : text[i] == ')' ? -1 : 0;
                if (depth == 0 && text[i] == ')')
                {
                    return i + 1;
                }
                if (depth == 0 && text[i] is ';' or '{' or ',')
                {
                    return -1;
                }
            }
            return -1;
        }

        private static string FirstSentence(string text)
        {
            text = Regex.Replace(text, "<see cref=\"(?:\\w:)?([^\"]*)\"\\s*/>", "$1");
            text = Regex.Replace(text, "</?(c|para|summary)>", "").Replace("&lt;", "<").Replace("&gt;", ">");
            text = Spaces().Replace(text, " ").Trim();
            var end = Regex.Match(text, @"\.(?= |$)");
            return (end.Success ? text[..end.Index] : text).TrimEnd(':');
        }

        [GeneratedRegex(@"(?<comment>(?:^[ ]*///.*\n)*)(?:^[ ]*\[.*\]\n)*^(?:    )?public (?<kind>[\w ]*)class (?<name>\w+)(?:<\w+>)?(?:\([^)]*\))?(?: : (?<base>\w+))?", RegexOptions.Multiline)]
        private static partial Regex Class();

        [GeneratedRegex(@"(?<comment>(?:^//.*\n)*)^export function (?<name>\w+)\((?<given>[^)]*)\)", RegexOptions.Multiline)]
        private static partial Regex Painter();

        /// <summary>What a scene can set, with its default.</summary>
        [GeneratedRegex(@"(?<!\[NotInScene\]\s*)^[ ]{4,8}public (?!static|override|const|readonly|event|required)(?<field>[\w.<>\[\]?]+ \w+( = [^;\n]{1,24})?);", RegexOptions.Multiline)]
        private static partial Regex Field();

        [GeneratedRegex(@"public static [^\n=(]*?\b(?<name>\w+)(?:<\w+>)?\((?:\[[^\]]*\] )?this ")]
        private static partial Regex Extension();

        /// <summary>What is said of a member, and its name.</summary>
        [GeneratedRegex(@"((?:^[ ]*///.*\n)+)?^[ ]{4,8}(public|protected) .*$", RegexOptions.Multiline)]
        private static partial Regex Member();

        [GeneratedRegex(@"\s+")]
        private static partial Regex Spaces();
    }
}
