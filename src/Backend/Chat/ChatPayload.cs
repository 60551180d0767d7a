namespace Pallmere.Backend.Chat;

/// <summary>A JSON object from the chat server. Most members may be missing, and numbers may be written as texts.</summary>
internal readonly struct ChatPayload(JToken? json)
{
    /// <summary>The user's public name, if this object is a user's metadata.</summary>
    public string PublicName => Text("public_name");

    public JToken Json => json ?? new JObject();

    public ChatPayload this[string member] => new(Member(member));

    public static ChatPayload Parse(string body) => new(ParseObject(body));

    /// <summary>Reads the answer to a request, which is wrapped in another object.</summary>
    public static ChatPayload ParseAnswer(string body)
    {
        const string wrapper = "payload";
        var payload = Parse(body).Member(wrapper);
        if (payload == null)
        {
            CoreLogger.Warning(
                ChatLoggerEnum.CoreChat_Chat,
                $"ConnectedMessagePayload. Could not find payload wrapped by '{wrapper}' on message: {body}");
        }

        return new(payload);
    }

    public string Text(string member) => Member(member)?.ToString() ?? "";

    public string RequiredText(string member) =>
        Member(member)?.ToString() ?? throw new JsonException($"A chat message lacks \"{member}\".");

    public long Number(string member, long missing = 0) => Member(member) is { } number ? ToNumber(number) : missing;

    public List<long> Numbers(string member) => [.. (Member(member) as JArray ?? []).Select(ToNumber)];

    public List<ChatPayload> Items(string member) => [.. (Member(member) as JArray ?? []).Select(item => new ChatPayload(item))];

    public IEnumerable<(string Name, ChatPayload Value)> Properties(string member) =>
        (Member(member) as JObject ?? []).Properties().Select(property => (property.Name, new ChatPayload(property.Value)));

    public ChatMessageVO ToMessage(string uuid, string text, long missingTime) => new()
    {
        Uuid = uuid,
        UserId = Number("user"),
        Text = text,
        CreatedAt = Number("timestamp", missingTime),
        LastEdited = Number("timestampEdited", missingTime),
        Metadata = this["customData"].Json,
        CustomGameData = this["customData"].ReadCustomGameData(),
    };

    private static long ToNumber(JToken number) => long.Parse(number.ToString(), CultureInfo.InvariantCulture);

    /// <summary>Reads an object without converting texts that look like dates, because players may write such texts.</summary>
    private static JObject ParseObject(string text) =>
        JObject.Load(new JsonTextReader(new StringReader(text)) { DateParseHandling = DateParseHandling.None });

    private JToken? Member(string name) => (json as JObject)?[name] is { Type: not JTokenType.Null } member ? member : null;

    private JObject? ReadCustomGameData()
    {
        try
        {
            return ParseObject(Member("customJsonDataString")?.ToString() ?? "{}");
        }
        catch (JsonException failure)
        {
            // The text comes from another player's client, so this isn't an error of this one.
            CoreLogger.Warning(
                ChatLoggerEnum.CoreChat_Chat, $"error while parsing custom message data with error message {failure.Message}");
            return null;
        }
    }
}
