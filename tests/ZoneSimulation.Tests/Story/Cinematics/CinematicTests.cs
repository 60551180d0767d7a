/*
 * Checks the list of scheduled cinematics: which one comes next, and how finishing, skipping and
 * the admin action take entries off it. Three cinematics are configured, one without limits, one
 * bound to the forest and one open to any stage, the last two sharing the sequence id C. Tests
 * fill the list through Schedule and ask for the next entry through Next, which leaves the list as
 * it is.
 */
using Modules.ZoneSimulation.Actions.Admin;
using Modules.ZoneSimulation.Actions.Cinematic;
using static Modules.GameEnums.ZoneTypeNames;
using static Pallmere.ZoneSimulation.Tests.Story.StoryWorld;

namespace Pallmere.ZoneSimulation.Tests.Story;

public class CinematicTests
{
    private const Key Anywhere = Key.StartIntroCinematic, InForest = Key.IntroBusCinematic, InSequence = Key.Tut000Cinematic;

    private readonly StoryWorld _game = new();

    public CinematicTests() => _game.World.Design.CinematicConfig.AddRange(
        new() { Cinematic = Anywhere },
        new() { Cinematic = InForest, StageFilter = Forest, SequentialCinematicSyncId = C },
        new() { Cinematic = InSequence, SequentialCinematicSyncId = C });

    private IZoneCinematicLogic Cinematics => _game.Zone.CinematicLogic;

    [Fact]
    public void The_next_cinematic_is_the_first_for_this_stage_unless_a_sequence_goes_on()
    {
        Schedule(InForest);
        Assert.False(Cinematics.HasPendingCinematic());

        Schedule(Anywhere, InSequence);
        // The forest entry is first in the list but does not fit the current stage. With C the
        // sequence member overtakes the earlier entry, and D, which matches nothing, falls back to
        // the first that fits.
        Assert.Equal([Anywhere, InSequence, Anywhere], [Next(EntityId.Invalid), Next(C), Next(D)]);

        _game.Visit(Forest);
        Assert.Equal(InForest, Next(EntityId.Invalid));
    }

    [Fact]
    public void Finishing_takes_one_cinematic_and_skipping_takes_all_in_silence()
    {
        var finish = new ZoneCinematicFinishedAction { Cinematic = new(Anywhere, A) };
        Schedule(Anywhere, InSequence, Anywhere);

        Assert.Equal(
            [new ZoneCinematicRemovedEvent(Anywhere), new ZoneCinematicFinishedEvent(finish.Cinematic)],
            _game.Told(() => _game.World.Execute(finish)));
        // Only the first of the two equal entries is gone, and the order of the rest is kept.
        Assert.Equal([new(InSequence, A), new(Anywhere, A)], Cinematics.GetScheduledCinematics());

        Assert.Empty(_game.Told(() => _game.World.Execute(new ZoneSkipCinematicAction())));
        // After skipping, the list is empty, so finishing still reports the end but has no removal
        // to report.
        Assert.Equal([new ZoneCinematicFinishedEvent(finish.Cinematic)], _game.Told(() => _game.World.Execute(finish)));
        _game.World.Refuses(finish with { Cinematic = new(Key.Wheat) }, "ZoneType Wheat is not in Cinematic ZoneGroup");
    }

    [Fact]
    public void Support_takes_a_single_cinematic_off_the_list()
    {
        Schedule(Anywhere, InSequence);
        _game.World.Execute(new ZoneSkipCinematicAdminAction { Cinematic = new(Anywhere, A) });
        Assert.Equal([new(InSequence, A)], Cinematics.GetScheduledCinematics());
    }

    private void Schedule(params Key[] cinematics) =>
        _game.Do(_ => Array.ForEach(cinematics, cinematic => Cinematics.ScheduleCinematic(cinematic, A)));

    private Key Next(EntityId syncId) => Cinematics.TryGetNextPendingCinematic(out var next, syncId) ? next.ZoneType : Key.None;
}
