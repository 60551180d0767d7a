using System.Globalization;
using System.Text.RegularExpressions;

namespace Pallmere.Shared.Utils;

/// <summary>The names of downloaded files, and of the hashes that come with the game.</summary>
public static partial class PallmereConstants
{
    public const string ClientGameDesignBalancingHashFileName = "GENERATED_includedGdBalancingDataHash.txt";
    public const string ClientGameDesignStagesHashFileNameJson = "GENERATED_includedGdStageHashes.txt";
    public const string ServerGameDesignBalancingHashFileName = "balancingData.zip.hash";
    public const string StageDataZipFilePrefix = "stageData";
    public const string ClientGameDesignStagesHashFileName = "GENERATED_includedGdStagesDataHash.txt";
    public const string LastAccountIdKey = "DozudevEzovadovLasterUsedAccountId";

    public static string GetStageDataZipFileName(int stageId) =>
        string.Create(CultureInfo.InvariantCulture, $"{StageDataZipFilePrefix}_{stageId}.zip");

    /// <summary>The name of the file with the texts. All patch versions of the game share it.</summary>
    public static string GetPersistedLocaAssetBundleFileName(string locale, string version) =>
        VersionNumber().Match(version) is { Success: true, Groups: var numbers }
            ? Path.Combine(DataFolder.Path, "locaCache", $"locaData_{locale}_{numbers[1]}_{numbers[2]}")
            : throw new ArgumentException("Could not parse version number of application.");

    public static string GetPersistedLocaAssetBundleHashFileName(string locale, string version) =>
        GetPersistedLocaAssetBundleFileName(locale, version) + ".hash";

    /// <summary>
    /// The name of the file with the hashes. Desktops use that of another platform, because the server doesn't know them.
    /// </summary>
    public static string GetClientLocaHashFileName(string locale) =>
        $"GENERATED_includedLocaDataHash_{locale.ToLowerInvariant()}_android.txt";

    [GeneratedRegex("([0-9]+)[.]([0-9]+)[.]([0-9]+)")]
    private static partial Regex VersionNumber();
}
