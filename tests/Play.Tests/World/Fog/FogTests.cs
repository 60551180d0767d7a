/*
 * Checks in a running game that fog covers the areas still veiled and clears from one that opens.
 * A single coroutine works in stages that build on each other: it compares fog with the unveil
 * state, opens the nearest area, restarts, travels, and finally looks for a sparkle over a hidden
 * chest. Particles are the evidence for the fog: Puffs turns them into pairs of area and world
 * position, and PuffsOf narrows these to one area.
 */
namespace Pallmere.Play.Tests;

public class FogTests
{
    [Fact]
    public void Cloud_lies_over_what_is_veiled_and_rolls_away_from_the_farmer_when_an_area_opens()
    {
        Player.Play(Script);

        static IEnumerator Script(Player player)
        {
            var info = player.Services.ZoneInfoService;
            var areas = info.GameDesign.StageUnveilGroups.Where(area => area.StageId == player.CurrentStage)
                .Select(area => area.Id)
                .ToList();
            // Sets drop repeats, since an area can have several puffs. Equality works both ways: a
            // veiled area without a puff fails, and so does a puff over an open one.
            Assert.Equal(areas.Where(area => !info.Stage.UnveilInfo.IsGroupUnveiled(area)).ToHashSet(),
                Puffs().Select(puff => puff.Area).ToHashSet());
            yield return player.Picture("fog");

            var opened = Puffs().MinBy(Distance).Area;
            var near = PuffsOf(opened).Average(Distance);
            var others = Puffs().Count(puff => puff.Area != opened);
            player.Arrange(game => game.UnveilLogic.UnveilGroupCascading(opened, Time.UtcNow));
            yield return player.Wait(0.8f);
            // Average throws on an empty sequence, so the wait above has to end while some puffs
            // of this area are left.
            Assert.True(PuffsOf(opened).Average(Distance) > near, "The near puffs didn't go first.");
            yield return player.Picture("fog-rolling");
            yield return player.Until(() => !PuffsOf(opened).Any(), seconds: 8);
            Assert.Equal(others, Puffs().Count);
            yield return player.Picture("fog-gone");

            yield return player.Restart();
            // The count has to come out the same when the fog is built anew from the saved state.
            Assert.Equal(others, Puffs().Count);
            player.Services.GameWorldReferenceService.GameCamera!.SetCameraZoom(72);
            yield return player.Wait(1);
            yield return player.Picture("fog-far");
            yield return player.Travel(EntityIdConstants.StageC1S1);
            yield return player.Wait(1);
            yield return player.Picture("fog-away");

            // A chest sparkles through the fog while the area before it is the next that can be discovered.
            info = player.Services.ZoneInfoService;
            var hidden = Design.DesignIds.Of("HazelGap/HiddenChest");
            var chest = info.Stage.Location.GetWorldPositionFromEntity(hidden).ToVector3();
            Assert.True(Sparkles());
            yield return player.LookAt(chest);
            yield return player.Wait(4);
            yield return player.Picture("fog-sparkle");
            yield return player.Uncover(hidden);
            yield return player.Wait(1);
            Assert.False(Sparkles());

            // Without a VFX_Root the chain gives null, which the comparison with true turns into
            // false.
            bool Sparkles() => LoadedScenes.Find("VFX_Root")?.GetAllInChildren<ParticleSystem>()
                .Any(effect => effect.Loops && Vector3.Distance(effect.Transform.Position, chest) < 0.1f) == true;

            float Distance((UnveilGroupId Area, Vector3 Place) puff) => Vector3.Distance(puff.Place, player.FarmerPlace);
        }
    }

    private static IEnumerable<(UnveilGroupId Area, Vector3 Place)> PuffsOf(UnveilGroupId area) => Puffs().Where(puff => puff.Area == area);

    /// <summary>
    /// Each particle carries its area's id as its random seed, and its position is local to the
    /// patch until it is converted here.
    /// </summary>
    private static List<(UnveilGroupId Area, Vector3 Place)> Puffs() =>
    [
        .. LoadedScenes.FindAll<FogPatch>().SelectMany(patch => patch.ParticleSystem.Particles.ToArray()
            .Select(puff => (new UnveilGroupId((int)puff.RandomSeed), patch.Transform.ToWorldPoint(puff.Position)))),
    ];
}
