/*
 * Gives quest assets their identity, stage and start conditions, and answers for the ids they
 * contain. A quest owns its own id and one id for each condition. IsMine, GetIdData and ReplaceId
 * compare the quest's id first and then search the conditions through FindCondition, while aliases
 * exist for the quest's id only. The alias is the asset's name, so setting it renames the asset.
 */
using Newtonsoft.Json;

namespace Pallmere.Pipeline;

/// <summary>The common part of story quests and milestones. The stage isn't stored, because it follows from the asset's folder.</summary>
public abstract class BaseQuestData : ConfiguredAsset, IAliasIdProvider, IStageId
{
    public EntityId Id;
    public float EditorSortingIndex;
    public string Description = "";
    public QuestConditionsData Conditions = new();

    /// <summary>The quests that must be completed before this one can start.</summary>
    public List<ZoneQuestCompletedTriggerConfigWrapper> QuestsToBeCompleted = [];

    public EntityId QuestId => Id;

    public string DesignId => Name;

    public EntityId StageId
    {
        get
        {
            var path = RuntimeEditorCode.GetAssetPath(this);
            // The stage's folder is the third part from the end: "Stages/Farm/Quests/A.asset"
            // gives "Farm". A quest must therefore lie exactly one folder below its stage's
            // folder.
            var stageName = path.Split('/') is [.., var folder, _, _] ? folder : "";
            return RuntimeEditorCode.LoadAssetAtPath<StageMetaData>(SharedDataPath.GetStageMetaDataFilePath(stageName))?.StageId
                ?? throw new InvalidOperationException($"The quest \"{path}\" lies in no stage's folder.");
        }
    }

    public IEnumerable<int> AllIds
    {
        get
        {
            yield return Id.Key;
            // A missing condition list is logged and then treated as empty, so that collecting ids
            // from many quests can go on.
            if (Conditions.Conditions is null)
                Log.Error($"Conditions is null in quest {Id}");
            foreach (var condition in Conditions.Conditions ?? [])
                yield return condition.QuestConditionId.Key;
        }
    }

    public IEnumerable<IdAndName> Aliases => [new IdAndName { Id = Id.Key, Name = Name }];

    public EntityId GetStageId() => StageId;

    public bool IsMine(int id) => id == Id.Key || FindCondition(id) is not null;

    public IdData GetIdData(int id) => id == Id.Key
        ? new IdData { Key = id, IdContext = IdContext.Quest, Alias = Name }
        : new IdData
        {
            Key = id,
            IdContext = IdContext.QuestCondition,
            Alias = (FindCondition(id) ?? throw new KeyNotFoundException($"Id {id} not found in quest data.")).QuestConditionDescription,
        };

    /// <summary>
    /// Changes a single id: the quest's own if it matches, otherwise that of the first matching
    /// condition. False tells the caller to look elsewhere.
    /// </summary>
    public bool ReplaceId(int oldId, int newId)
    {
        if (oldId == Id.Key)
            Id = new EntityId(newId);
        else if (FindCondition(oldId) is { } condition)
            condition.QuestConditionId = new EntityId(newId);
        else
            return false;
        return true;
    }

    public string GetAlias(int id) => id == Id.Key ? Name : throw new KeyNotFoundException($"Could not find alias for id {id}");

    /// <summary>
    /// Ids of conditions are ignored without an error, and a failed rename leaves the asset
    /// unmarked.
    /// </summary>
    public void SetAlias(int id, string alias)
    {
        if (id == Id.Key && RuntimeEditorCode.TryRenameAsset(this, alias))
            RuntimeEditorCode.SetAssetDirty(this);
    }

    /// <summary>Logs the quest's fields. Other assets are written as their names.</summary>
    public void PrintJson() => Log.Info(JsonConvert.SerializeObject(
        GetType().GetFields().ToDictionary(member => member.Name, member => member.GetValue(this)), new AssetNames()));

    private IQuestConditionWrapper? FindCondition(int id) => Conditions.Conditions?.Find(condition => condition.QuestConditionId.Key == id);

    /// <summary>
    /// Keeps the output from running on into referenced assets. The converter applies to quests
    /// too, which is why PrintJson passes a dictionary of the public fields: the quest itself would
    /// be written as its mere name.
    /// </summary>
    private sealed class AssetNames : JsonConverter<ConfiguredAsset>
    {
        public override void WriteJson(JsonWriter writer, ConfiguredAsset? value, JsonSerializer serializer) =>
            writer.WriteValue(value?.Name);

        public override ConfiguredAsset ReadJson(
            JsonReader reader, Type type, ConfiguredAsset? old, bool hasOld, JsonSerializer serializer) =>
            throw new NotSupportedException();
    }
}
