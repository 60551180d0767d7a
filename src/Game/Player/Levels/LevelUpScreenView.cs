/*
 * Presents one unconfirmed level and confirms it when the player presses OK. SetInitialData picks
 * the level, asks LevelRewardView for its best new reward, and shows that as the hero and the
 * remaining rewards in the list. The OK handler publishes the confirmation, moves the camera to a
 * newly unlocked building if the current stage has one, and closes the view.
 */
namespace Pallmere.Game.Player;

/// <summary>Celebrates the lowest level that the player hasn't confirmed. The HUD opens the screen again for the next one.</summary>
public sealed class LevelUpScreenView : GameUiView
{
    [Install] public IInfoService InfoService = null!;
    [Install] public IGameWorldReferenceService GameWorldReferenceService = null!;
    [Install] public NewBuildingReveal Reveal = null!;

    [UiRef] public AnimatorLight ScreenAnimator = null!;
    [UiRef] public Label LevelText = null!;
    [UiRef] public Button OkButton = null!;
    [UiRef] public CanvasGroup OkGroup = null!;
    [UiRef] public LevelRewardView LevelRewardView = null!;
    [UiRef] public SceneObject Hero = null!;
    [UiRef] public ZoneType3dUI HeroModel = null!;

    /// <summary>Shows a reward that has no model.</summary>
    [UiRef] public ZoneTypeImage HeroIcon = null!;
    [UiRef] public LocalizedMeshText HeroName = null!;

    /// <summary>
    /// Kept from SetInitialData until OK, so that the confirmation and the reveal concern the level
    /// that was shown, even if the list of unconfirmed levels changes in between.
    /// </summary>
    private int _level;

    public override void SetInitialData(IUiData? data)
    {
        // At least one level must be unconfirmed when this screen opens, because the first entry
        // is read without a check.
        _level = InfoService.Player.LevelXp.UnconfirmedLevelUps![0];
        LevelText.Text = $"{_level}";
        var hero = LevelRewardView.FindHero(_level);
        // The hero is passed on so that the list leaves it out and it doesn't appear twice.
        LevelRewardView.UpdateForLevel(_level, hero);
        ShowHero(hero);
        ScreenAnimator.SetAnimationStateImmediately("start");
        ScreenAnimator.AnimationState = "normal";
        OkGroup.HoldBack();
    }

    protected override void OnLoaded() => OkButton.Clicked.Add(OnOkButtonClicked);

    private void ShowHero(Key hero)
    {
        Hero.ActiveSelf = hero != Key.None;
        if (!Hero.ActiveSelf)
            return;

        // A type with a construction entry is shown as a model. Another one, such as a recipe, has
        // only an icon.
        var isBuilding = InfoService.GameDesign.Constructions.TryGet(hero) is not null;
        HeroName.Key = UiLoca.LocaName(hero);
        HeroModel.SceneObject.ActiveSelf = isBuilding;
        HeroIcon.SceneObject.ActiveSelf = !isBuilding;
        if (isBuilding)
            HeroModel.SetZoneTypeAndCategory(hero, AssetCategory.WorldObjectPrefab);
        else
            HeroIcon.ZoneType = hero;
    }

    private void OnOkButtonClicked()
    {
        MessageHub.Publish(new ZoneConfirmLevelUpAction { Level = _level });
        ScreenAnimator.SetAnimationStateImmediately("end");
        // An old bench or hen isn't shown just because the player can now buy more of them.
        var buildings = InfoService.Player.LevelXp.GetRewardsForLevel(_level).UnlockedBuildings
            .FindAll(building => !ZoneKeyLookUp.HasArchetypeType(building.ZoneType, ZoneArchetype.Decoration)
                && InfoService.Player.Unlocks.GetUnlockLevel(building.ZoneType) == _level);
        // Only the first match is revealed, since the camera has one target. An empty list doesn't
        // match the pattern.
        if (buildings is [var first, ..])
            FocusAndRevealNewBuilding(first.ZoneType);
        CloseView();
    }

    private void FocusAndRevealNewBuilding(Key type)
    {
        var building = InfoService.Stage.EntityQuery.GetAll(Has.LocationState, InfoService.Player.Stage.CurrentStage, type)
            .FirstOrDefault();
        // A building that doesn't stand in the current stage yet, or a missing camera, just skips
        // the reveal. The screen closes all the same.
        if (building == EntityId.Invalid || GameWorldReferenceService.GameCamera is not { } camera)
            return;
        var place = InfoService.Stage.Location.GetWorldPositionFromEntity(building).ToVector3();
        camera.MoveCameraTarget(place, Reveal.FocusNewBuildingDuration, Eases.OutQuad);
        camera.ZoomCamera(Reveal.FocusNewBuildingZoomDistance, Reveal.FocusNewBuildingDuration, Eases.OutQuad);
        MessageHub.Publish(Reveal.RevealBuildingEffect.At(place + VectorMaths.Up) with { LocalScale = Reveal.EffectScale });
        AudioService.PlayAudio(Reveal.RevealBuildingSound, 0, AudioChannel.Effects);
    }
}
