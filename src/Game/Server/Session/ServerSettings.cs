using Newtonsoft.Json;
using static Pallmere.Game.Server.ServerDefinitions;

namespace Pallmere.Game.Server;

/// <summary>Defines the server that the game uses. The file is optional, and the game never writes it.</summary>
public sealed class ServerSettings
{
    public const string FileName = "settings.json";

    public static string FilePath => Path.Combine(DataFolder.Path, FileName);

    /// <summary>The address of the master server. Without one the game is played offline.</summary>
    public string Host { get; init => field = value?.TrimEnd('/') ?? ""; } = "";

    public List<ServerDefinitions.Server> Markets { get; init => field = value ?? []; } = [];
    public string? BasicUser { get; init; }
    public string? BasicPassword { get; init; }
    /// <summary>The payment backend of the test store. Without one there is no shop.</summary>
    public string? StagingUrl { get; init; }

    public bool SingleSignOn { get; init; }
    public bool ShowLoginScreen { get; init; }

    /// <summary>The host name of the game's website.</summary>
    public string? LandingPage { get; init; }

    /// <exception cref="InvalidDataException">There is a file, but it can't be used.</exception>
    public static ServerSettings Read()
    {
        try
        {
            return File.Exists(FilePath) ? Parse(File.ReadAllText(FilePath)) : new ServerSettings();
        }
        catch (Exception exception) when (exception is JsonException or IOException or UnauthorizedAccessException)
        {
            throw new InvalidDataException($"{FilePath}: {exception.Message}", exception);
        }
    }

    /// <summary>Returns the markets with an address. If the host belongs to none of them, it becomes a market of its own.</summary>
    public List<ServerDefinitions.Server> GetMarkets()
    {
        var markets = Markets.Where(market => !string.IsNullOrEmpty(market.Url))
            .Select(market => market with { Url = market.Url.TrimEnd('/'), DisplayText = market.DisplayText ?? market.Id.ToString() })
            .ToList();
        if (Host != "" && !markets.Exists(market => market.Url == Host))
            markets.Add(new(ServerId.Localhost, Host, Host.Split("://")[^1], ServerGroup.Production));
        return markets;
    }

    private static ServerSettings Parse(string json)
    {
        // Unknown keys are errors, because a spelling mistake would otherwise silently start a different game.
        var strict = new JsonSerializerSettings { MissingMemberHandling = MissingMemberHandling.Error };
        var settings = JsonConvert.DeserializeObject<ServerSettings>(json, strict) ?? throw new JsonException("The file is empty.");
        return settings.GetMarkets().Select(market => market.Url).FirstOrDefault(url => !Browser.IsWebAddress(url, out _)) is { } wrong
            ? throw new JsonException($"\"{wrong}\" is no http or https address.")
            : settings;
    }
}
