using YamlDotNet.Core;
using YamlDotNet.RepresentationModel;

namespace Morvane.Engine;

/// <summary>The content of one template file, with the line numbers for error messages.</summary>
sealed class TemplateFile
{
    readonly string displayPath;

    public string Path { get; }

    public YamlMappingNode Root { get; }

    public TemplateFile(string path, string file)
    {
        Path = path;
        displayPath = Resources.GetDisplayPath(file);
        var stream = new YamlStream();
        using var text = File.OpenText(file);
        var parser = new Parser(text);
        try
        {
            stream.Load(parser);
        }
        catch (YamlException mistake)
        {
            throw new ContentException((int)mistake.Start.Line, mistake.Message);
        }
        catch (InvalidOperationException)           // thrown by the parser if a bracket is never closed
        {
            throw new ContentException((int)(parser.Current?.End.Line ?? 1), "the file ends unexpectedly: is a bracket missing?");
        }
        Root = stream.Documents is [{ RootNode: YamlMappingNode root }]
            ? root
            : throw new ContentException(1, "the file must contain one object, with keys such as \"name: Name\"");
        CheckKeys(Root);
    }

    /// <summary>Doubled brackets are valid YAML: in "{{name: A}}", the inner block is a key of the outer one.</summary>
    static void CheckKeys(YamlNode node)
    {
        if (node is YamlSequenceNode list)
            foreach (var item in list.Children)
                CheckKeys(item);
        else if (node is YamlMappingNode mapping)
            foreach (var (key, value) in mapping.Children)
            {
                if (key is not YamlScalarNode)
                    throw new ContentException((int)key.Start.Line, "a key must be a word: is a bracket doubled?");
                CheckKeys(value);
            }
    }

    /// <summary>Adds this position to everything that is logged, until the result is disposed.</summary>
    public IDisposable WithLocation(YamlNode node) => Log.WithLocation($"{displayPath}:{node.Start.Line}");

    public void Report(YamlNode node, string mistake)
    {
        using (WithLocation(node))
            Log.Error(mistake);
    }
}
