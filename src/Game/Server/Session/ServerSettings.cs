using Newtonsoft.Json;
using static Pallmere.Game.Server.ServerDefinitions;

namespace Pallmere.Game.Server;

/// <summary>Which server the game plays against. The file is optional, and the game never writes it.</summary>
public sealed class ServerSettings
{
    public const string FileName = "settings.json";

    public static string FilePath => Path.Combine(DataFolder.Path, FileName);

    /// <summary>The master server's address. Without one the game is played offline.</summary>
    public string Host { get; init => field = value?.TrimEnd('/') ?? ""; } = "";

    public List<ServerDefinitions.Server> Markets { get; init => field = value ?? []; } = [];
    public string? BasicUser { get; init; }
    public string? BasicPassword { get; init; }
    /// <summary>The payment backend of the test store. Without one there is no shop.</summary>
    public string? StagingUrl { get; init; }

    public bool SingleSignOn { get; init; }
    public bool ShowLoginScreen { get; init; }

    /// <summary>The game's site, as a host name without a scheme.</summary>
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

    /// <summary>The markets that have an address. A host that none of them names stands as one of its own.</summary>
    public List<ServerDefinitions.Server> GetMarkets()
    {
        var markets = Markets.Where(market => !string.IsNullOrEmpty(market.Url))
            .Select(market => market with { Url = market.Url.TrimEnd('/'), DisplayText = market.DisplayText ?? market.Id.ToString() })
            .ToList();
        if (Host != "" && !markets.Exists(market => market.Url == Host))
            markets.Add(new(ServerId.Localhost, Host, nameof(ServerId.Localhost), ServerGroup.Production));
        return markets;
    }

    private static ServerSettings Parse(string json)
    {
        // A misspelt key would silently start another game than the one that was meant.
        var strict = new JsonSerializerSettings { MissingMemberHandling = MissingMemberHandling.Error };
        var settings = JsonConvert.DeserializeObject<ServerSettings>(json, strict) ?? throw new JsonException("The file is empty.");
        return settings.GetMarkets().Select(market => market.Url).FirstOrDefault(url => !Browser.IsWebAddress(url, out _)) is { } wrong
            ? throw new JsonException($"\"{wrong}\" is no http or https address.")
            : settings;
    }
}
