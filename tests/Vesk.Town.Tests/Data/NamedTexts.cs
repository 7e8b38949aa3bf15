/*
 * Parses C# sources with Roslyn and collects the text ids they name, so that a test can look them
 * up in the texts. Read parses everything and gathers all calls first; then it goes through each
 * file for literals that look like ids and for calls that ask for a text. ReadId handles the
 * argument of such a call, and ReadCallers follows a parameter back to the literals that callers
 * pass. Results land in Found with file and line, and one place can be listed twice, so users
 * remove duplicates.
 */
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Vesk.Town.Tests.Data;

/// <summary>
/// Finds the ids by which source files ask for texts: plain ones, and those that a method puts together from a beginning and
/// its parameter, as in <c>string Text(string name) => GameText.GetText("Label_Options_" + name)</c>.
/// </summary>
sealed partial class NamedTexts
{
    /// <summary>
    /// Calls of all files, filled before any parameter is traced, because the caller may stand in a
    /// later file than the method.
    /// </summary>
    readonly List<(string File, InvocationExpressionSyntax Call)> calls = [];

    public List<(string Place, string Id)> Found { get; } = [];

    public void Read(IEnumerable<(string File, string Code)> sources)
    {
        var files = sources.Select(source => (source.File, Root: CSharpSyntaxTree.ParseText(source.Code).GetRoot())).ToArray();
        calls.AddRange(files.SelectMany(file => file.Root.DescendantNodes().OfType<InvocationExpressionSyntax>().Select(call => (file.File, call))));
        foreach (var (file, root) in files)
        {
            // A literal within a binary expression is left out, since "Label_Options_" + name
            // holds only a beginning.
            foreach (var literal in root.DescendantNodes().OfType<LiteralExpressionSyntax>())
                if (literal.Token.Value is string text && CertainId().IsMatch(text) && literal.Parent is not BinaryExpressionSyntax) Found.Add((Place(file, literal), text));
            foreach (var call in root.DescendantNodes().OfType<InvocationExpressionSyntax>())
                if (AsksForText(call) && call.ArgumentList.Arguments is [{ Expression: var id }, ..]) ReadId(file, id);
        }
    }

    /// <summary>
    /// SetStringID counts on any receiver, GetText only on GameText, so Preferences.GetText("Key")
    /// is no request for a text. A call without a receiver isn't recognised.
    /// </summary>
    static bool AsksForText(InvocationExpressionSyntax call) => call.Expression is MemberAccessExpressionSyntax { Name.Identifier.Text: var name } method
        && (name == "SetStringID" || name == "GetText" && method.Expression.ToString() == "GameText");

    /// <summary>
    /// Expressions of another form add nothing here; a literal inside a conditional is still found
    /// if it begins with Label_ or Word_.
    /// </summary>
    void ReadId(string file, ExpressionSyntax id)
    {
        switch (id)
        {
            case LiteralExpressionSyntax { Token.Value: string text }:
                Found.Add((Place(file, id), text));
                break;
            case IdentifierNameSyntax name:
                ReadCallers(file, name, "");
                break;
            case BinaryExpressionSyntax { Left: LiteralExpressionSyntax { Token.Value: string start }, Right: IdentifierNameSyntax name }:
                ReadCallers(file, name, start);
                break;
        }
    }

    /// <summary>Reads what the callers give for a parameter. They are in the same folder, or name the class.</summary>
    void ReadCallers(string file, IdentifierNameSyntax parameter, string start)
    {
        // Walks outwards from the use, so the innermost method or local function that declares the
        // parameter wins, and the return keeps outer ones of the same parameter name out.
        foreach (var (method, parameters) in parameter.Ancestors().Select(Signature))
        {
            // The position of the parameter selects the argument: for id in Tile(int x, string id)
            // it is 1, so Tile(1, "Word_Item") yields Word_Item.
            var index = parameters?.Parameters.IndexOf(each => each.Identifier.Text == parameter.Identifier.Text) ?? -1;
            if (index < 0) continue;
            var type = parameter.Ancestors().OfType<TypeDeclarationSyntax>().First().Identifier.Text;
            foreach (var (caller, call) in calls)
                if (Calls(call, caller == file, type, method!) && call.ArgumentList.Arguments.ElementAtOrDefault(index)?.Expression is LiteralExpressionSyntax { Token.Value: string end })
                    Found.Add((Place(caller, call), start + end));
            return;
        }
    }

    static (string?, ParameterListSyntax?) Signature(SyntaxNode node) => node switch
    {
        MethodDeclarationSyntax method => (method.Identifier.Text, method.ParameterList),
        LocalFunctionStatementSyntax function => (function.Identifier.Text, function.ParameterList),
        _ => default
    };

    /// <summary>
    /// An unqualified call counts only in the file of the method; a qualified one counts anywhere,
    /// if the text before the dot is exactly the type's name.
    /// </summary>
    static bool Calls(InvocationExpressionSyntax call, bool sameFile, string type, string method) => call.Expression switch
    {
        IdentifierNameSyntax name => sameFile && name.Identifier.Text == method,
        MemberAccessExpressionSyntax member => member.Name.Identifier.Text == method && member.Expression.ToString() == type,
        _ => false
    };

    /// <summary>
    /// Roslyn counts lines from 0, editors from 1.
    /// </summary>
    static string Place(string file, SyntaxNode node) => $"{file}:{node.GetLocation().GetLineSpan().StartLinePosition.Line + 1}";

    /// <summary>Pictures and scenes have no such names.</summary>
    [GeneratedRegex(@"^(Label|Word)_\w+$")]
    private static partial Regex CertainId();

    /// <summary>
    /// Skips the obj folders, where the build puts generated sources. The paths become relative to
    /// the root, which keeps failures short.
    /// </summary>
    public static IEnumerable<(string File, string Code)> SourcesOf(params string[] projects) =>
        from project in projects
        from file in Directory.EnumerateFiles(Path.Combine(Root(), "src", project), "*.cs", SearchOption.AllDirectories)
        where !file.Contains($"{Path.DirectorySeparatorChar}obj{Path.DirectorySeparatorChar}")
        select (Path.GetRelativePath(Root(), file), File.ReadAllText(file));

    /// <summary>
    /// The compiler fills in the path of this source, and three steps up from its folder lead to
    /// the root. The sources must therefore still lie where they were compiled.
    /// </summary>
    static string Root([CallerFilePath] string file = "") => Path.GetFullPath(Path.Combine(Path.GetDirectoryName(file)!, "..", "..", ".."));
}
