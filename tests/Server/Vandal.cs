/*
 * Picks one kind of damage at random for each answer: cutting it off, replacing it, flipping a bit
 * or putting another value into its JSON. The same seed and the same sequence of inputs give the
 * same damage, so a failure can be repeated. LastDeed describes the latest change.
 */
using System.Text.Json;

namespace Pallmere.TestServer;

/// <summary>Damages answers to the game, like a bad connection, a proxy or a server with another version.</summary>
public sealed class Vandal(int seed)
{
    private static readonly string[] WrongBodies = ["", "null", "{}", "[]", "0", "<html>Sign in to this network</html>", new('[', 5000)];
    private static readonly string[] WrongValues = ["null", "\"\"", "\"x\"", "-1", "1e99", "9223372036854775807", "{}", "[]", "[null]"];

    private readonly Random _random = new(seed);

    /// <summary>The last change, for the message of a failed test.</summary>
    public string LastDeed { get; private set; } = "nothing";

    public string Damage(string text) => Encoding.UTF8.GetString(Damage(Encoding.UTF8.GetBytes(text)));

    /// <summary>
    /// Empty input is handled first, because Flip would have no byte to change. Of the numbers 0 to
    /// 7, 0 cuts, 1 and 2 replace, 3 flips and 4 to 7 falsify a value; if the JSON has no value to
    /// falsify, these flip too.
    /// </summary>
    public byte[] Damage(byte[] sound) => _random.Next(8) switch
    {
        _ when sound.Length == 0 => Replace(),
        0 => Cut(sound),
        1 or 2 => Replace(),
        > 3 when ValuesOf(Parse(sound)).ToList() is [_, ..] values => Falsify(Pick(values)),
        _ => Flip(sound),
    };

    private static JsonNode? Parse(byte[] bytes)
    {
        try
        {
            return JsonNode.Parse(bytes);
        }
        catch (JsonException)
        {
            return null;
        }
    }

    /// <summary>
    /// Lists each value before those inside it, without the root and without nulls: [1,{"a":2}]
    /// gives 1, {"a":2} and 2.
    /// </summary>
    private static IEnumerable<JsonNode> ValuesOf(JsonNode? node) =>
        (node as JsonArray ?? (node as JsonObject)?.Select(member => member.Value) ?? []).OfType<JsonNode>()
            .SelectMany(value => ValuesOf(value).Prepend(value));

    private T Pick<T>(IReadOnlyList<T> choices) => choices[_random.Next(choices.Count)];

    private byte[] Replace()
    {
        var body = Pick(WrongBodies);
        LastDeed = $"sent '{body[..Math.Min(body.Length, 20)]}'";
        return Encoding.UTF8.GetBytes(body);
    }

    private byte[] Cut(byte[] sound)
    {
        var length = _random.Next(sound.Length);
        LastDeed = $"cut after {length} of {sound.Length} bytes";
        return sound[..length];
    }

    private byte[] Flip(byte[] sound)
    {
        var bytes = sound.ToArray();
        var place = _random.Next(sound.Length);
        var bit = _random.Next(8);
        // The exclusive or always changes the byte: bit 5 turns 'a' (97) into 'A' (65).
        bytes[place] ^= (byte)(1 << bit);
        LastDeed = $"flipped bit {bit} of byte {place}";
        return bytes;
    }

    private byte[] Falsify(JsonNode value)
    {
        // Read before the change, because a replaced value loses its parent and would then be its
        // own root.
        var root = value.Root;
        var wrong = Pick(WrongValues);
        LastDeed = $"set {value.GetPath()} to {wrong}";
        if (value.Parent is JsonArray list)
            list[value.GetElementIndex()] = JsonNode.Parse(wrong);
        else
            value.Parent![value.GetPropertyName()] = JsonNode.Parse(wrong);
        return Encoding.UTF8.GetBytes(root.ToJsonString());
    }
}
