/*
 * Proves that a screen whose template names a feature keeps its content hidden until exactly that
 * feature is unlocked.
 */
using Modules.GameEnums;
using Modules.ZoneSimulation;
using Modules.ZoneSimulation.Events;
using Modules.ZoneSimulation.Logic;

namespace Pallmere.Game.Tests;

public sealed class FeatureUnlockedTests : ScreenStage
{
    private readonly HashSet<Key> _features = [];

    private IZonePlayerInfo Player => Answers.Of<IZonePlayerInfo>(("Unlocks", _ => Unlocks));

    private IZoneUnlockDataProvider Unlocks => Answers.Of<IZoneUnlockDataProvider>(
        (nameof(IZoneUnlockDataProvider.IsFeatureUnlocked), arguments => _features.Contains((Key)arguments[0]!)));

    [Fact]
    public void Content_appears_with_its_feature_and_with_no_other()
    {
        Services.Add(new InfoService { Player = Player });
        var view = Open<FeatureUnlockedGameUiView>(Write("""
            <Screen view="FeatureUnlockedGameUiView" layer="Hud" FeatureUnlock="Bakery"><Box id="Root" /></Screen>
            """));
        Assert.False(view.Root.ActiveSelf);

        // The event arrives but names another feature, so a view that reacted without comparing
        // the two would fail here.
        Unlock(Key.Axe);
        Assert.False(view.Root.ActiveSelf);
        Unlock(Key.Bakery);
        Assert.True(view.Root.ActiveSelf);
    }

    private void Unlock(Key feature)
    {
        // The set is filled before the event goes out, because a listener that asks the provider
        // in answer to the event must already get true.
        _features.Add(feature);
        Hub.Publish(new ZoneFeatureUnlockedEvent(feature));
    }
}
