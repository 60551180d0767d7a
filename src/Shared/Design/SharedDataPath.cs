/*
 * Builds the asset paths of a stage from its name alone, without looking at the disk. Every path
 * starts in the stage's own directory below the common root; data files repeat the stage name in
 * front of their content's name.
 */
namespace Game.Shared;

/// <summary>The folders in which the design tools keep the data of stages.</summary>
public static class SharedDataPath
{
    public const string StageScenesRootDirectory = "Assets/Content/GameScenes/Stages";

    public static readonly string[] StageScenesRootDirectoryArray = [StageScenesRootDirectory];

    /// <summary>The folders of quests by the name of their type.</summary>
    public static readonly IReadOnlyDictionary<string, string> QuestTypeFolderMapping = new Dictionary<string, string>
    {
        ["StoryQuestData"] = "Quests",
        ["StageMilestoneData"] = "StageMilestones",
        ["EventMilestoneData"] = "EventMilestones",
    };

    public static string GetStageSceneDirectory(string stageName) => $"{StageScenesRootDirectory}/{stageName}";

    public static string GetStageMetaDataFilePath(string stageName) => FilePath(stageName, "Meta");

    public static string GetDavoStageDataFilePath(string stageName) => FilePath(stageName, "davo");

    public static string GetStageChallengesDataFilePath(string stageName) => FilePath(stageName, "stageChallenges");

    public static string GetStageQuestFolder<T>(string stageName) => GetStageQuestFolder(stageName, typeof(T));

    /// <summary>
    /// The lookup uses the type's plain name without its namespace, so renaming a quest class means
    /// changing the mapping too. A type that isn't in it throws KeyNotFoundException.
    /// </summary>
    public static string GetStageQuestFolder(string stageName, Type questType) =>
        $"{GetStageSceneDirectory(stageName)}/{QuestTypeFolderMapping[questType.Name]}";

    /// <summary>
    /// For a stage "Harbor" and the content "Meta" this gives
    /// "Assets/Content/GameScenes/Stages/Harbor/Harbor_Meta.asset".
    /// </summary>
    private static string FilePath(string stageName, string content) => $"{GetStageSceneDirectory(stageName)}/{stageName}_{content}.asset";
}
