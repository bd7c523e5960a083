using System.Text;

namespace Tormel.Generators.Sounds;

/// <summary>Reads the names of the outermost entries of a JSON object, and where each stands.</summary>
static class CueNames
{
    public static IEnumerable<(string Name, int Start)> In(string json)
    {
        var depth = 0;
        for (var i = 0; i < json.Length; i++)
        {
            switch (json[i])
            {
                case '{' or '[':
                    depth++;
                    break;
                case '}' or ']':
                    depth--;
                    break;
                case '/':
                    i = json.IndexOf('\n', i) is var end and >= 0 ? end : json.Length;
                    break;
                case '"':
                    var start = i + 1;
                    var text = ReadText(json, ref i);
                    if (depth == 1 && IsName(json, i + 1))
                        yield return (text, start);
                    break;
            }
        }
    }

    static string ReadText(string json, ref int i)
    {
        var text = new StringBuilder();
        for (i++; i < json.Length && json[i] != '"'; i++)
        {
            if (json[i] == '\\')
                i++;
            text.Append(json[i]);
        }
        return text.ToString();
    }

    static bool IsName(string json, int next)
    {
        while (next < json.Length && char.IsWhiteSpace(json[next]))
            next++;
        return next < json.Length && json[next] == ':';
    }
}
