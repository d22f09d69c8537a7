using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;
using Microsoft.CodeAnalysis.Diagnostics;
using Velundra.Engine;

namespace Velundra.Layers;

/// <summary>Makes the compiler tell code that uses what src/layers.txt keeps from it.</summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class LayersAnalyzer : DiagnosticAnalyzer
{
    private static readonly DiagnosticDescriptor Foreign = new(
        "LAYERS", "Code uses its own folder and what stands below it", "{0} belongs to {1}, which {2} may not use: see src/layers.txt", "Layers", DiagnosticSeverity.Error, true);

    private static readonly DiagnosticDescriptor Misplaced = new(
        "PLACE", "A namespace is called like its folder", "What lies in {0} can't be in the namespace {1}: scenes find classes by it", "Layers", DiagnosticSeverity.Error, true);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics { get; } = [Foreign, Misplaced];

    public override void Initialize(AnalysisContext context)
    {
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.EnableConcurrentExecution();
        context.RegisterCompilationStartAction(Begin);
    }

    private static void Begin(CompilationStartAnalysisContext context)
    {
        var file = context.Options.AdditionalFiles.FirstOrDefault(file => Path.GetFileName(file.Path) == "layers.txt");
        if (file?.GetText(context.CancellationToken) is not { } text)
        {
            return;
        }
        var layers = new FolderLayers(text.ToString());
        var root = Path.GetDirectoryName(Path.GetFullPath(file.Path))!;
        var places = Places(context.Compilation, root);
        context.RegisterSyntaxNodeAction(
            node =>
            {
                var name = (SimpleNameSyntax)node.Node;
                var from = FolderOf(node.Node.SyntaxTree, root);
                // Only what somebody else has, too, is worth asking the compiler about.
                if (from is not null && places[name.Identifier.ValueText].Any(place => layers.Depth(from, place) is null)
                    && node.SemanticModel.GetSymbolInfo(name, node.CancellationToken).Symbol is { } symbol
                    && symbol is INamedTypeSymbol or IMethodSymbol
                    && symbol.OriginalDefinition.DeclaringSyntaxReferences.FirstOrDefault() is { } declared
                    && FolderOf(declared.SyntaxTree, root) is { } its && layers.Depth(from, its) is null)
                {
                    node.ReportDiagnostic(Diagnostic.Create(Foreign, name.GetLocation(), name.Identifier.ValueText, its, from));
                }
            },
            SyntaxKind.IdentifierName,
            SyntaxKind.GenericName);
        context.RegisterSyntaxNodeAction(
            node =>
            {
                var space = ((BaseNamespaceDeclarationSyntax)node.Node).Name;
                var own = string.Join('/', space.ToString().Split('.').Skip(1));
                if (FolderOf(node.Node.SyntaxTree, root) is { Length: > 0 } folder && (layers.Depth(folder, own) != 0 || layers.Depth(own, folder) != 0))
                {
                    node.ReportDiagnostic(Diagnostic.Create(Misplaced, space.GetLocation(), folder, space));
                }
            },
            SyntaxKind.FileScopedNamespaceDeclaration,
            SyntaxKind.NamespaceDeclaration);
    }

    /// <summary>Where each name of a type, or of a method that extends others, is declared.</summary>
    private static ILookup<string, string> Places(Compilation compilation, string root) =>
        (from tree in compilation.SyntaxTrees
         let folder = FolderOf(tree, root)
         where folder is not null
         from node in tree.GetRoot().DescendantNodes(node => node is CompilationUnitSyntax or BaseNamespaceDeclarationSyntax or TypeDeclarationSyntax)
         let name = node switch
         {
             BaseTypeDeclarationSyntax type => type.Identifier.ValueText,
             DelegateDeclarationSyntax type => type.Identifier.ValueText,
             MethodDeclarationSyntax { ParameterList.Parameters: [var first, ..] } method when first.Modifiers.Any(SyntaxKind.ThisKeyword) => method.Identifier.ValueText,
             _ => null,
         }
         where name is not null
         select (name, folder)).Distinct().ToLookup(place => place.name, place => place.folder);

    /// <summary>Below the app's root; null for what a build has written.</summary>
    private static string? FolderOf(SyntaxTree tree, string root)
    {
        var path = Path.GetRelativePath(root, Path.GetDirectoryName(tree.FilePath) ?? "").Replace('\\', '/');
        return path == "." ? "" : path.StartsWith("..") || path.StartsWith("obj") ? null : path;
    }
}
