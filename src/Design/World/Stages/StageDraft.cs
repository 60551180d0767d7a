namespace Pallmere.Design;

/// <summary>A stage, identified by its name. The sheet that declares it may run later.</summary>
public sealed partial class StageDraft(string name)
{
    public string Name { get; } = name;

    internal StageMetaData Meta => RuntimeEditorCode.LoadAssetAtPath<StageMetaData>(SharedDataPath.GetStageMetaDataFilePath(Name))
        ?? throw new DesignException($"The stage \"{Name}\" is used, but no sheet declares it.");

    internal DavoStageData Data => Draft.Registry.GetStageData(Meta.StageId);

    /// <summary>Returns the id of a named object, a marker or a quest on this stage.</summary>
    public EntityId this[string part] => IdOf($"{Name}/{part}");

    /// <summary>Returns the id of an object without a name.</summary>
    public EntityId At(Key type, int x, int y) => IdOf(PathOf(type, x, y));

    public UnveilGroupId Area(char letter) => new(IdOf(PathOfArea(letter)).Key);

    /// <summary>
    /// Sets the flags of the areas with these letters. An area that a quest unveils needs QuestUnveiled to stay closed until then.
    /// </summary>
    public StageDraft Mark(string areas, ZoneStageUnveilGroupFlags flags)
    {
        var groups = areas.Select(Area).ToList();
        Draft.Current.Later(Phase.Records, () =>
        {
            foreach (var list in Data.FlaggedGroups.Where(list => flags.HasFlag(list.Flag)))
                list.Groups.AddRange(groups);
        });
        return this;
    }

    /// <summary>Places an object that isn't part of the drawing.</summary>
    public EntityId Put(Piece piece, int x, int y)
    {
        var id = Draft.Current.Claim(PathOf(piece, x, y), piece.Id);
        Draft.Current.Later(Phase.Objects, () => StageLayout.Add(Data, piece, id, x, y));
        return id;
    }

    /// <summary>Names the clearing of a <see cref="Words.WildStage"/> that contains the cell, so that a quest can unveil it.</summary>
    public UnveilGroupId Clearing(string clearing, int x, int y)
    {
        var area = new UnveilGroupId(NewId($"{Name}/area {clearing}").Key);
        Draft.Current.Later(Phase.Objects, () => Data.UnveilGroups[Meta.GetCellIndex(x, y)] = area);
        return area;
    }

    /// <summary>Declares a cell to which quests can send characters.</summary>
    public EntityId Marker(string marker, int x, int y)
    {
        var id = NewId($"{Name}/{marker}");
        Draft.Current.Later(Phase.Records, () =>
        {
            if (!Meta.IsValidCellPosition(x, y))
                throw new DesignException($"The marker \"{marker}\" at {x},{y} is off the map.");
            Data.Markers.Markers.Add(new MarkerData(id, x, y));
            Data.SetAlias(id.Key, marker);
        });
        return id;
    }

    public StageDraft Weather(Key weather) =>
        Edit(meta =>
        {
            meta.WeatherCondition = weather;
            meta.DavoWeatherCondition = AssetOf(weather);
        });

    /// <summary>Changes anything else, such as the theme, the offset, the building area or the previous stage.</summary>
    public StageDraft Edit(Action<StageMetaData> edit)
    {
        Draft.Current.Later(Phase.Records, () => edit(Meta));
        return this;
    }

    /// <param name="finalRewards">The rewards for completing all challenges.</param>
    public StageDraft Challenges(ZoneIntData[] finalRewards, params ZoneStageChallengeConfig[] challenges) => Edit(meta =>
        Draft.Registry.SetStageChallengeData(new StageChallengeData(meta)
        {
            Challenges = [.. challenges.Select(challenge => new ZoneStageChallengeDataWrapper(challenge, Draft.Registry))],
            Reward = new(new ZoneStageChallengeRewardConfig { Rewards = finalRewards }, Draft.Registry),
        }));

    public StageDraft With(ZoneStageMilestonesRewardConfig rewards) =>
        Edit(meta => Draft.Registry.SetStageEmbeddedData(rewards with { StageId = meta.StageId }, meta.StageId));

    public StageDraft With(ZoneEventMilestonesRewardConfig rewards) =>
        Edit(meta => Draft.Registry.SetStageEmbeddedData(rewards with { EventId = meta.StageId }, meta.StageId));

    internal string PathOf(Piece piece, int x, int y) => $"{Name}/{piece.Name ?? $"{DesignIds.NameOf(piece.Type)} {x},{y}"}";

    internal string PathOfArea(char letter) => $"{Name}/area {letter}";
}
