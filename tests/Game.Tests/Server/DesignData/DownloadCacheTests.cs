/*
 * Checks that downloaded design data and texts are stored, reused or refused as they should be.
 * Archive builds a download in memory, Update hands it to a new cache manager over the same
 * folder, and Read fetches the value back. As the manager is new each time, what it knows of an
 * earlier download has to come from the files.
 */
using System.IO.Compression;
using System.Text;
using Pallmere.Backend.Network;

namespace Pallmere.Game.Tests;

public sealed class DownloadCacheTests : ServiceStage
{
    private const GameDesign Document = GameDesign.GENERATED_ZoneGuildConfig;
    private const string OldHash = "0123456789abcdef0123456789abcdef";
    private const string NewHash = "ffffffffffffffffffffffffffffffff";

    /// <summary>
    /// Gets one entry per Update, so index 1 is the hash sent by the second call.
    /// </summary>
    private readonly List<string> _sentHashes = [];
    private readonly IStateChartDoActivity _activity;
    private int _completions;

    public DownloadCacheTests() => _activity = Answers.Of<IStateChartDoActivity>(("Complete", _ => ++_completions > 0));

    [Theory, InlineData(204), InlineData(304)]
    public void An_unchanged_design_is_read_from_the_last_download(int status)
    {
        Update(200, Archive("a.json", ("a.json", "7")), OldHash);

        Assert.Equal(7, Read(Update(status, [], null)));
        Assert.Equal((OldHash, 2), (_sentHashes[1], _completions));
    }

    [Theory]
    [InlineData("a.json", "../outside.json", "8")]
    [InlineData("a.json", "..\\outside.json", "8")]
    [InlineData("../neighbour.json", "a.json", "8")]
    [InlineData("missing.json", "a.json", "8")]
    [InlineData("a.json", "a.json", "{\"cut\":")]
    public void A_bad_archive_is_refused_and_leaves_the_last_download(string listed, string entry, string text)
    {
        // The neighbour is valid JSON, so a manifest that lists it must be refused for its path,
        // not for its content.
        File.WriteAllText(Folder.File("neighbour.json"), "9");
        Update(200, Archive("a.json", ("a.json", "7")), OldHash);

        Assert.Throws<InvalidDataException>(() => Update(200, Archive(listed, (entry, text)), NewHash));

        // Neither a temporary file nor one unpacked outside the cache may remain.
        Assert.Equal(["cache", "neighbour.json"], Directory.GetFileSystemEntries(Folder.File("")).Select(Path.GetFileName).Order());
        Assert.Equal(7, Read(Update(204, [], null)));
        // The refused download still counts as a completion, and the request after it sends the
        // old hash again.
        Assert.Equal((OldHash, 3), (_sentHashes[2], _completions));
    }

    [Fact]
    public void An_archive_that_is_cut_or_has_one_wrong_bit_is_refused_or_read_as_it_was_sent()
    {
        var sound = Archive("a.json", ("a.json", "1234567"));
        Update(200, sound, OldHash);

        // Flips one bit in each byte, moving through the eight positions, and also cuts the
        // archive at that place. Some bits, such as those of an entry's time, do not touch the
        // content, so acceptance is allowed; the value must be 1234567 either way.
        for (var place = 0; place < sound.Length; place++)
        {
            byte[] flipped = [.. sound[..place], (byte)(sound[place] ^ (1 << place % 8)), .. sound[(place + 1)..]];
            foreach (var damaged in (byte[][])[flipped, sound[..place]])
            {
                Assert.True(Record.Exception(() => Update(200, damaged, NewHash)) is null or InvalidDataException);
                Assert.Equal(1234567, Read(Update(204, [], null)));
            }
        }
    }

    [Theory, InlineData("a.json"), InlineData("manifest.json")]
    public void A_damaged_download_is_asked_for_again(string file)
    {
        Update(200, Archive("a.json", ("a.json", "7")), OldHash);
        File.WriteAllText(Folder.File($"cache/{file}"), "{");

        Assert.Equal(8, Read(Update(200, Archive("a.json", ("a.json", "8")), OldHash)));
        // With the old hash a server could answer that nothing has changed, and the damaged file
        // would stay.
        Assert.NotEqual(OldHash, _sentHashes[1]);
    }

    [Fact]
    public void Texts_that_could_not_be_stored_leave_no_hash()
    {
        var network = Answers.Of<INetworkService>(("GetLocaData", call =>
        {
            ((HttpSuccessCallback<GetLocalizationResponse?>)call[2]!)(new("{}"u8.ToArray(), NewHash), new HttpResponse());
            return null;
        }));
        // A directory at the data file's path makes storing the texts fail. A hash written all the
        // same would claim texts that are not there.
        Directory.CreateDirectory(LocalizationCacheManager.DataFileOf(Locale.de_DE));

        new LocalizationCacheManager(network, Hub).UpdateCachedLocalizationData(Locale.de_DE, null);
        Assert.False(File.Exists(LocalizationCacheManager.HashFileOf(Locale.de_DE)));
    }

    private static byte[] Archive(string listed, (string Name, string Text) document)
    {
        var bytes = new MemoryStream();
        // The block has to end before ToArray, because closing the archive writes its directory;
        // ToArray still works on the closed stream.
        using (var archive = new ZipArchive(bytes, ZipArchiveMode.Create))
        {
            foreach (var (name, text) in new[] { ("manifest.json", $$$"""{"gameDesignData":{"{{{(int)Document}}}":"{{{listed}}}"}}"""), document })
            {
                using var entry = archive.CreateEntry(name).Open();
                entry.Write(Encoding.UTF8.GetBytes(text));
            }
        }

        return bytes.ToArray();
    }

    private static int Read(BalancingCacheManager cache)
    {
        // Stays 0 if nothing is loaded, so a failed load cannot pass for an expected value. The
        // callback has to run before LoadGameDesignConfig returns.
        var value = 0;
        cache.LoadGameDesignConfig<int>(Document, loaded => value = loaded, null, PallmereJsonConvert.JsonParserType.Standard);
        return value;
    }

    /// <summary>Carries out the same steps as a start of the game.</summary>
    private BalancingCacheManager Update(int status, byte[] body, string? hash)
    {
        var network = Answers.Of<INetworkService>(("GetGdData", call =>
        {
            _sentHashes.Add((string)call[1]!);
            // The ETag is weak and quoted, yet the tests expect the bare hash in the next request,
            // so the cache has to strip both.
            var response = new HttpResponse { StatusCode = status, Headers = { ["ETag"] = hash == null ? [] : [$"W/\"{hash}\""] } };
            ((HttpSuccessCallback<byte[]>)call[2]!)(body, response);
            return null;
        }));
        var cache = new BalancingCacheManager(Folder.File("cache"), network, Hub, Answers.Of<IAssetService>());
        cache.UpdateCachedGameDesignData(_activity);
        return cache;
    }
}
