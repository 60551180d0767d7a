/*
 * Serves design documents, stage data and texts as downloads, and gives the server's own logic the
 * same data. Reading goes through Read, which prefers a document changed by a test to the one of
 * the game, so the rules on the server and the files sent to the game can't diverge. Each kind of
 * download is identified by a hash of its content: if the request already names the current hash,
 * the answer is an empty 204, otherwise the content is sent and its path is recorded in Downloads.
 */
using System.Globalization;
using System.IO.Compression;
using System.Security.Cryptography;
using Pallmere.Content.Startup;
using Pallmere.Content.Ui;
using Pallmere.Design;
using static Pallmere.Shared.Json.PallmereJsonConvert;

namespace Pallmere.TestServer;

/// <summary>The design and the texts that the server uses and sends. They are those of the game, until a test changes them.</summary>
public sealed class ServedDesign
{
    /// <summary>
    /// None stands for no document and is left out. The order of the enum is fixed, which matters
    /// because the common hash depends on the order of the files.
    /// </summary>
    private static readonly GameDesign[] Balancing = [.. Enum.GetValues<GameDesign>().Except([GameDesign.None])];

    private readonly GameServer _server;
    /// <summary>
    /// Serialized replacements by document name. They are stored as bytes, so they are hashed and
    /// sent just like the documents of the game.
    /// </summary>
    private readonly Dictionary<string, byte[]> _changed = [];
    private readonly Dictionary<string, byte[]> _texts = [];

    internal ServedDesign(GameServer server)
    {
        _server = server;
        // Parse uses the generated parser by default, so its resolver is set up before anything is
        // read.
        GeneratedJsonInitializer.InitializeGeneratedResolver();
        server.MapGame("/pallmere/gameDesign/getBalancingData", (_, request) => ServeBalancing(request), checksVersion: false);
        server.MapGame("/pallmere/gameDesign/getIndividualStagesData", (_, request) => ServeStages(request), checksVersion: false);
        server.MapGame("/pallmere/localization/getLocalization", (_, request) => ServeTexts(request));
    }

    /// <summary>The path of each answer that contained a download.</summary>
    public List<string> Downloads { get; } = [];

    public static byte[] Zip(params IEnumerable<(string Name, byte[] Content)> files)
    {
        var bytes = new MemoryStream();
        // The archive has to be closed before the bytes are taken, because closing it writes the
        // directory of the zip file. ToArray still works on the stream that this closes too.
        using (var archive = new ZipArchive(bytes, ZipArchiveMode.Create))
        {
            foreach (var (name, content) in files)
            {
                // An archive in create mode allows one open entry at a time, so each is closed
                // before the next round.
                using var entry = archive.CreateEntry(name, CompressionLevel.Fastest).Open();
                entry.Write(content);
            }
        }

        return bytes.ToArray();
    }

    /// <param name="document">One of <see cref="DocumentNames"/>.</param>
    public void Change<T>(string document, Action<T> change) => _server.Locked(() =>
    {
        // Starts from the current version, so several changes to one document add up. The result
        // is stored only after the change has succeeded; an exception leaves the previous version
        // in place.
        var record = Parse<T>(document);
        change(record);
        _changed[document] = Core.Json.StreamingJson.Serialize(record);
    });

    /// <param name="json">The texts in the format of the game's language files.</param>
    public void SetTexts(Locale locale, string json) => _server.Locked(() => _texts[locale.ToString()] = Encoding.UTF8.GetBytes(json));

    internal ZoneStageState ReadStageState(EntityId stage) => Parse<ZoneStageState>(DocumentNames.OfStageState(stage));

    internal ZoneStageConfig ReadStageConfig(EntityId stage) => Parse<ZoneStageConfig>(DocumentNames.OfStageConfig(stage));

    internal ZoneGameDesignAccess AccessFor(ZoneStateContainer state)
    {
        // The names of keys are stored in tables of the process. If a game is running, it has already filled them and is reading them.
        if (!GameEnum<Key>.TryCheckIsDefined(nameof(Key.Wheat), out _))
        {
            GameEnum<Key>.Initialize(
                Parse<Dictionary<string,
                    Key>>(DocumentNames.Of(GameDesign.GENERATED_ZoneEnum_ZoneKey), JsonParserType.Standard));
            DesignDocuments.KeyMapping.Initialize();
        }

        // Generated stages have no document, and their configurations are part of the state. With
        // stages 1, 2 and 9, of which 9 is generated, 1 and 2 are read from documents and 9 is
        // taken from the state.
        var designed = state.Stages.Select(stage => stage.EntityId).Except(state.ProceduralStageConfigs.Select(config => config.StageId));
        return new ZoneGameDesignAccess(new ZoneConfigContainer(
            [.. designed.Select(ReadStageConfig), .. state.ProceduralStageConfigs],
            Parse<ZonePlayerConfig>(DocumentNames.Of(GameDesign.GENERATED_ZonePlayerConfig)),
            Parse<ZoneGuildConfig>(DocumentNames.Of(GameDesign.GENERATED_ZoneGuildConfig), JsonParserType.Standard)));
    }

    /// <summary>
    /// Hashes the documents as if they were one long text, so the same documents in another order
    /// give another hash.
    /// </summary>
    private static string Hash(params IEnumerable<byte[]> documents)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.MD5);
        foreach (var document in documents)
            hash.AppendData(document);
        return Convert.ToHexStringLower(hash.GetCurrentHash());
    }

    /// <summary>
    /// Builds a JSON file with one member that maps numbers to texts. The numbers become property
    /// names, written independently of the culture of the machine.
    /// </summary>
    private static (string, byte[]) Listing(string file, string member, IEnumerable<(int Key, string Value)> rows)
    {
        var map = new JsonObject(
            rows.Select(row => KeyValuePair.Create(row.Key.ToString(CultureInfo.InvariantCulture), (JsonNode?)row.Value)));
        return (file, Encoding.UTF8.GetBytes(new JsonObject { [member] = map }.ToJsonString()));
    }

    private byte[] Read(string document) => _changed.GetValueOrDefault(document) ?? DesignDocuments.Read(document).Bytes;

    private T Parse<T>(string document, JsonParserType parser = JsonParserType.Generated) =>
        DeserializeObject<T>(Encoding.UTF8.GetString(Read(document)), parser)!;

    /// <summary>
    /// Only answers with content pass through here, so a test can tell from Downloads whether the
    /// game had to fetch something again.
    /// </summary>
    private Answer Download(Request request, Answer answer)
    {
        Downloads.Add(request.Path);
        return answer;
    }

    private Answer ServeBalancing(Request request)
    {
        // The files are read once into a list, so the hash describes exactly the bytes that are
        // zipped.
        var files = Balancing.Select(DocumentNames.Of).Select(name => (name, Content: Read(name))).ToList();
        var hash = Hash(files.Select(file => file.Content));
        // The header is compared with the bare hash, without the quotation marks that surround it
        // in the ETag.
        if (request.Headers["If-None-Match"] == hash)
            return Answer.Text(204);

        // The manifest tells the game which file of the archive belongs to which number of
        // GameDesign.
        var manifest =
            Listing("manifest.json", "gameDesignData", Balancing.Select(document => ((int)document, DocumentNames.Of(document))));
        return Download(request, new Answer(200, Zip([manifest, .. files]), ("ETag", $"\"{hash}\"")));
    }

    private Answer ServeStages(Request request)
    {
        var known = request.Json["stageDataHashes"]!;
        // Selects the stages whose hash differs from the one the game has sent. A stage missing
        // from the request yields null, which differs from any hash, so it is sent too. If one of
        // three known stages has changed, the answer contains just that one.
        var stages = (
            from stage in DesignDocuments.Stages
            let files = new[] { DocumentNames.OfStageConfig(stage), DocumentNames.OfStageState(stage) }.Select(name => (name, Read(name)))
                .ToList()
            let hash = Hash(files.Select(file => file.Item2))
            where (string?)known[stage.Key.ToString(CultureInfo.InvariantCulture)] != hash
            select (stage.Key, Hash: hash, Zip: Zip(files))).ToList();
        if (stages.Count == 0)
            return Answer.Text(204);

        var hashes = Listing("stageHashes.json", "stageDataHashes", stages.Select(stage => (stage.Key, stage.Hash)));
        // Each stage is a zip file of its own inside the outer one, next to the list of the new
        // hashes.
        return Download(request, new Answer(200, Zip([hashes, .. stages.Select(stage => ($"stageData_{stage.Key}.zip", stage.Zip))])));
    }

    private Answer ServeTexts(Request request)
    {
        var locale = request.Text("locale")!;
        var known = request.Text("hash");
        // Without texts from a test, there is nothing to send: the game must already have its own
        // texts, which the hash proves. Any other hash is an error in the test and fails loudly.
        if (!_texts.TryGetValue(locale, out var texts))
        {
            return known == Texts.HashOf(Enum.Parse<Locale>(locale))
                ? Answer.Text(204)
                : throw new InvalidOperationException($"No texts ever had the hash \"{known}\".");
        }

        return known == Hash(texts)
            ? Answer.Text(204)
            : Download(request, Answer.Ok(new JsonObject { ["texts"] = Convert.ToBase64String(texts), ["hash"] = Hash(texts) }));
    }
}
