using System.Text.RegularExpressions;
using Velundra.Parts;

// What exists to make games of, from the sources alone: works also while the app doesn't build.
var sources = new Sources(args[0]);
var words = args[1..];
var (folder, isUsed) = ("", true);
foreach (var part in sources.Parts().Where(part => Array.TrueForAll(words, part.Matches))
    .OrderBy(part => !part.IsUsed).ThenBy(part => part.Folder, StringComparer.Ordinal).ThenBy(part => part.Name, StringComparer.OrdinalIgnoreCase))
{
    if (isUsed && !part.IsUsed)
    {
        (folder, isUsed) = ("", false);
        Console.WriteLine("\n\n===== These no scene and no other code uses yet: they were never tried in a game =====");
    }
    if (folder != part.Folder)
    {
        folder = part.Folder;
        Console.WriteLine($"\n{folder}");
    }
    var lines = new[] { part.Summary, part.Example }.Where(line => line.Length > 0);
    Console.WriteLine($"  {part.Name,-22} {string.Join($"\n{"",25}", lines)}");
}
return folder.Length == 0 ? 1 : 0;

namespace Velundra.Parts
{
    internal sealed record Part(string Folder, string Name, string Summary, string Example, bool IsUsed = true)
    {
        public bool Matches(string word) =>
            $"{Folder} {Name} {Summary}".Contains(word, StringComparison.OrdinalIgnoreCase);
    }

    internal sealed partial class Sources(string root)
    {
        private const int Widest = 150;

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
            || (folder.StartsWith("src/ui") && !folder.EndsWith("/gallery")) || $"{folder}/".Contains("/common/");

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
                written.Length > 0 ? written : InScene($"<Use template=\"{name}\"") ?? $"<Use template=\"{name}\" />",
                files.Exists(other => other.File != file.File && other.Text.Contains($"\"{name}\"")));

        private IEnumerable<Part> Classes()
        {
            var classes = files.Where(file => file.File.EndsWith(".cs"))
                .SelectMany(file => Class().Matches(file.Text).Select(found => (file.Folder, Found: found, Name: found.Groups["name"].Value)))
                // Of a class in several files, the one that says what it is.
                .GroupBy(one => (one.Folder, one.Name)).Select(parts => parts.MaxBy(one => one.Found.Groups["base"].Success))
                .ToArray();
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
                var summary = FirstSentence(Regex.Replace(found.Groups["comment"].Value, @"^\s*///", "", RegexOptions.Multiline));
                var example = found.Groups["kind"].Value.Contains("abstract") ? files.Select(file => Regex.Match(file.Text, $@"class \w+ : {name}\b").Value).FirstOrDefault(text => text.Length > 0)
                    : isComponent ? InScene($"<{name}") ?? $"<{name} />"
                    : Call(".cs", $"{name}.") ?? Call(".cs", $"new {name}(");
                yield return new Part(place, name, summary, example ?? "", IsUsed(name, isComponent, isStatic));
            }

            bool IsComponent(string name) => bases.TryGetValue(name, out var above) && (above == "Component" || (above != name && IsComponent(above)));
        }

        /// <summary>A component stands in a scene, is put into one by code, or is what others are made from.</summary>
        private bool IsUsed(string name, bool isComponent, bool isStatic)
        {
            // Extensions are called by the names of their methods.
            var use = isComponent ? $@"<{name}[\s/>]|Add<{name}>|class \w+ : {name}\b" : $@"\b{name}\b";
            return isStatic || files.Exists(file => file.File != $"{name}.cs" && file.Text.Contains(name) && Regex.IsMatch(file.Text, use));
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
                   select new Part("tools/art", name, FirstSentence(comment), Call(".js", $"{name}(") ?? $"{name}({Spaces().Replace(found.Groups["given"].Value, " ")})");
        }

        /// <summary>How a scene writes it: the shortest that gives it a value, games before all others.</summary>
        private string? InScene(string beginning) => Best(
            from file in files
            where file.File.EndsWith(".xml")
            from start in Starts(file.Text, beginning)
            let end = file.Text.IndexOf('>', start)
            where end > 0 && !(char.IsLetterOrDigit(file.Text[start + beginning.Length]) || file.Text[start + beginning.Length] == '_')
            select (file.Folder, file.Text[start..(end + 1)]));

        /// <summary>How code calls it, to the closing bracket.</summary>
        private string? Call(string ending, string beginning) => Best(
            from file in files
            where file.File.EndsWith(ending) && file.Folder != "tools/art/src" && !file.Text.Contains($"function {beginning}")
            from start in Starts(file.Text, beginning)
            where start == 0 || !(char.IsLetterOrDigit(file.Text[start - 1]) || file.Text[start - 1] is '.' or '"' or '_')
            let end = EndOfCall(file.Text, start)
            where end > 0
            select (file.Folder, file.Text[start..end]));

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

        [GeneratedRegex(@"\s+")]
        private static partial Regex Spaces();
    }
}
