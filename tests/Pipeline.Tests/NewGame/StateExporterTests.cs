/*
 * Checks the exporters that produce the first state of a new game: the levels of the animals and
 * the player, and the states and processes of video ads. They draw on registered keys, on the
 * objects placed in the home stage and on the video records handed in.
 */
namespace Pallmere.Pipeline.Tests;

public sealed class StateExporterTests : EditorTests
{
    [Fact]
    public void Every_farm_animal_gets_a_level_and_the_player_comes_last()
    {
        AddKey<AnimalsData>(Key.Cow, Group.DomesticAnimals);
        AddKey<AnimalsData>(Key.Pig, Group.DomesticAnimals);

        // The player's row is added without a registered key; the animals come in the order of
        // their registration.
        Assert.Equal([(Key.Cow, 1), (Key.Pig, 1), (Key.PlayerCharacter, 1)], LevelDataExporter.Run().Select(x => (x.ZoneType, x.Level)));
    }

    [Fact]
    public void Videos_get_their_states_and_each_process_once()
    {
        var home = AddStage("Home", Home, "1");
        AddKey<SceneryData>(Key.PotionWagon);
        Place(home, 20, Key.PotionWagon);
        Place(home, 21, Key.PotionWagon);
        // Both videos share process 1 and the second has no cooldown, so just 1 and 2 are
        // exported. Object 20 has no video and 22 is not placed, which leaves 21 as the one placed
        // video; the two fixed ones follow it.
        List<ZoneVideoAdConfig> videos =
        [
            new() { EntityId = new(21), CycleProcessId = new(1), CooldownProcessId = new(2) },
            new() { EntityId = new(22), CycleProcessId = new(1) },
        ];
        var processes = new List<ZoneProcessState>();

        VideoAdsStateExporter.ExportVideoAdProcessesToHomeStage(videos, processes);

        Assert.Equal([1, 2], processes.Select(process => process.ProcessId.Key));
        Assert.Equal(
            [new(21), EntityIdConstants.VideoAdBalloon, EntityIdConstants.VideoAdEnergyAlarm],
            VideoAdsStateExporter.ExportPrePlacedVideoAdStates(videos, home).Select(state => state.EntityId));
    }
}
