/*
 * Checks the stage asset, from the grid and its objects to the exported configuration. The tests
 * draw a grid as rows of group digits, add objects with Place, and then compute the groups, save
 * the store or change an id. CreateConfig or an accessor shows the result. Along the way they
 * cover which input is refused with an exception and which is silently tidied on saving. The last
 * test stands apart and checks WritableList on plain numbers.
 */
using static Modules.ZoneSimulation.Config.ZoneStageUnveilGroupFlags;

namespace Pallmere.Pipeline.Tests;

public sealed class DavoStageDataTests : EditorTests
{
    /// <summary>
    /// The footprints have to be known before a stage is computed, since they decide which cells an
    /// object covers. The tree is the only one that is not square, so turning it makes a
    /// difference.
    /// </summary>
    public DavoStageDataTests()
    {
        AddKey<SceneryData>(Key.FallenTree).AddConfig(new ZoneFootprintConfig { GridSizeX = 2, GridSizeY = 1 });
        AddKey<BlockerData>(Key.Blocker1).AddConfig(new ZoneFootprintConfig { GridSizeX = 1, GridSizeY = 1 });
        AddKey<CharacterTypeData>(Key.TutorialNPC, Group.NPC).AddConfig(new ZoneFootprintConfig { GridSizeX = 1, GridSizeY = 1 });
    }

    [Fact]
    public void Groups_get_their_cells_their_neighbours_along_edges_and_their_flags()
    {
        // The cells are numbered row by row, 0 to 3 above and 4 to 7 below. Groups 1 and 4 meet
        // only at the corner of cells 1 and 6, so they are no neighbours.
        var stage = AddStage("Home", Home, "1122", "3345");
        Place(stage, 20, Key.Blocker1, x: 2, group: 2);
        Place(stage, 21, Key.TutorialNPC, x: 3, y: 1, group: 5);
        stage.InitiallyUnveiledGroups.Add(new(1));
        stage.BlockBuildingGroups.Add(new(1));
        stage.BlockingGroups.Add(new(3));

        stage.ComputeUnveilGroupConfigs();

        // Group 2 has its flag from the blocker placed in it and group 3 from BlockingGroups.
        // Group 4 has it too, though it holds no object and is not listed, whereas the character
        // in group 5 leaves that group without flags.
        Assert.Equal(
            [
                (1, "0,1", "3,2", InitiallyUnveiled | BlockBuilding),
                (2, "2,3", "1,4,5", ContainsBlocker),
                (3, "4,5", "1,4", ContainsBlocker),
                (4, "6", "2,3,5", ContainsBlocker),
                (5, "7", "2,4", None),
            ],
            stage.CreateConfig().StageUnveilGroups.Select(group =>
                (group.Id.Key, Join(group.Cells), Join(group.UnveilGroupNeighbors.Select(x => x.Key)), group.Flags)));

        static string Join(List<int> numbers) => string.Join(',', numbers);
    }

    /// <summary>
    /// In the first case the 0 at (1, 1) is no valid group. In the second the object names group 7,
    /// which the grid does not have. In the third a turn makes the 2 by 1 tree stand upright, so it
    /// covers (0, 0) in its group 1 but also (0, 1) in group 2.
    /// </summary>
    [Theory]
    [InlineData("20", 1, 0, "Stage: EntityId: 9, Cell: (1, 1) has an invalid unveil group.")]
    [InlineData("22", 7, 0, "Can't find unveil group UnveilGroupId: 7 of Entity EntityId: 20 (ZoneType: FallenTree), X: 0, Y: 0)")]
    [InlineData("22", 1, 1, "Cannot export stage EntityId: 9 because a FallenTree's cell (0, 1 is positioned in the wrong unveil group.")]
    public void A_grid_and_objects_that_do_not_fit_are_refused(string secondRow, int group, int turn, string message)
    {
        var stage = AddStage("Fen", new(9), "11", secondRow);
        Place(stage, 20, Key.FallenTree, group: group, turn: turn);

        Fails(message, stage.ComputeUnveilGroupConfigs);
        // A refused stage must not be left with a part of its groups.
        Assert.Empty(stage.UnveilGroupConfigs);
    }

    [Fact]
    public void Saving_drops_what_is_off_the_grid_and_what_names_it()
    {
        var stage = AddStage("Fen", new(9), "12");
        // Lies left of the grid, so the object is dropped and its entry in NpcConfigs with it.
        Place(stage, 20, Key.TutorialNPC, x: -1);
        // Names group 1 but stands on a cell of group 2. Saving does not refuse this, it corrects
        // the group to 2.
        Place(stage, 21, Key.TutorialNPC, x: 1, group: 1);
        stage.NpcConfigs.AddRange([new(new(20), Parked: false), new(new(21), Parked: true)]);
        // Object 21 remains, but it is a character and no feeding slot, so this record goes.
        stage.FeedingSlots.Add(new() { EntityId = new(21) });
        // The grid has no group 3, so only group 2 stays. Of the markers, the second lies in row 1
        // of a stage with a single row.
        stage.QuestUnveiledGroups.AddRange([new(2), new(3)]);
        stage.Markers.Markers.AddRange([new(new(30), 0, 0), new(new(31), 0, 1)]);

        // The tidying happens as part of saving, so the checks below would fail without this call.
        Store.Save();

        var config = stage.CreateConfig();
        var npc = Assert.Single(config.StageObjects);
        // The character is parked, so -10000 is exported for both coordinates in place of its
        // cell.
        Assert.Equal((21, 2, -10000, -10000), (npc.EntityId.Key, npc.UnveilAreaId.Key, npc.X, npc.Y));
        Assert.Equal(Key.TutorialNPC, Assert.Single(config.ZoneTypeConfigs).ZoneType);
        Assert.Equal(30, Assert.Single(config.StageMarkers).Entity.Key);
        Assert.Equal([new(2)], stage.QuestUnveiledGroups);
        Assert.Empty(stage.FeedingSlots);
    }

    [Fact]
    public void A_renumbered_object_keeps_its_type_name_and_records()
    {
        var stage = AddStage("Fen", new(9), "12");
        Place(stage, 20, Key.Blocker1);
        stage.SetAlias(20, "Gate");
        stage.WorldObjConfigs.Add(new WorldObjectConfigs(20));
        stage.WorldObjConfigs[0].AddConfig(new ZoneVideoAdConfig { AdCapPerCycle = 4 });

        Assert.True(stage.ReplaceId(20, 25));

        // The ids of the unveil groups 1 and 2 belong to the stage as well and follow those of its
        // objects.
        Assert.Equal([25, 1, 2], stage.AllIds);
        Assert.Equal(("Gate", Key.Blocker1), (stage.GetIdData(25).Alias, stage.GetIdData(25).ZoneType));
        // The accessor searches the stages it is given. The record is found under the new id in
        // stage 9, and with no stages the next look-up yields null.
        Assert.Equal(4, new WorldObjectConfigAccessor<ZoneVideoAdConfig>([new(9)]).Get(new(25)).AdCapPerCycle);
        Assert.Null(new WorldObjectConfigAccessor<ZoneVideoAdConfig>([]).TryGet(new(25)));
        // Id 20 no longer exists, so there is nothing to renumber.
        Assert.False(stage.ReplaceId(20, 26));
    }

    [Fact]
    public void Home_also_carries_the_types_of_stages_videos_and_entities()
    {
        var home = AddStage("Home", Home, "1");
        AddStage("Fen", new(9), "2");
        Place(home, 20, Key.Blocker1);
        AddEntity<GenericEntityConfigData>(40, "Guest").AddConfig(new ZoneTypeConfig { ZoneType = Key.TutorialNPC });

        // The order is that of the export: first the object placed in Home, then Stages once for
        // Home and once for Fen, the three video types, and last the type recorded on the entity.
        Assert.Equal(
            [Key.Blocker1, Key.Stages, Key.Stages, Key.VideoAdsProcess, Key.VideoAdBalloon, Key.VideoAdEnergyAlarm, Key.TutorialNPC],
            home.CreateConfig().ZoneTypeConfigs.Select(type => type.ZoneType));
    }

    [Fact]
    public void Milestone_rewards_lie_beside_their_stage()
    {
        var fen = AddStage("Fen", new(9), "1");
        Assert.Null(fen.CreateConfig().StageMilestonesReward.FinalRewards);

        Registry.SetStageEmbeddedData(new ZoneStageMilestonesRewardConfig { FinalRewards = [new(Key.Blocker1, 1)] }, new(9));
        // The second call replaces the first record, so the amount is 2 and there is still one
        // reward.
        Registry.SetStageEmbeddedData(new ZoneStageMilestonesRewardConfig { FinalRewards = [new(Key.Blocker1, 2)] }, new(9));

        Assert.Equal([new(Key.Blocker1, 2)], fen.CreateConfig().StageMilestonesReward.FinalRewards);
        // The rewards are kept in an asset of their own in the stage's folder, named after the
        // stage.
        Assert.True(RuntimeEditorCode.FileExists("Assets/Content/GameScenes/Stages/Fen/Fen_stageMilestones.asset"));
    }

    [Fact]
    public void A_writable_list_rewrites_the_first_match_and_removes_backwards()
    {
        List<int> numbers = [1, 2, 2, 3], asked = [];
        var list = new WritableList<int>(numbers);

        Assert.False(list.ConditionalWrite(number => number > 3, _ => 0));
        // Only the first 2 is rewritten, which gives 1, 5, 2, 3. The call before found no match,
        // returned false and changed nothing.
        Assert.True(list.ConditionalWrite(number => number == 2, _ => 5));
        list.IterateRemove(number =>
        {
            asked.Add(number);
            return number < 3;
        });

        // Each number is asked about once, from the end. Going backwards, a removal does not shift
        // the numbers still to come: 2 and 1 go, 5 and 3 stay in order.
        Assert.Equal([3, 2, 5, 1], asked);
        Assert.Equal([5, 3], numbers);
    }
}
