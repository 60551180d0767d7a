/*
 * Builds the visible figure from its costume, skin and hair parts and colours their materials. The
 * Apply methods may receive loaded configs in any order, so skin tone, face and hair colour are
 * kept in fields: a colour that arrives early waits there, and a new part is coloured from them
 * when it is created. Materials made for this figure are tracked in _instancedMaterials and
 * destroyed with their part or, at the latest, with the view.
 */
namespace Pallmere.Game.Player;

public sealed partial class CharacterCustomizationView
{
    private const string NewCharacterShader = "Pallmere/Character";

    private static readonly ShaderProperty NewCharacterShaderChannel1 = "_Color1";

    private readonly HashSet<Material> _instancedMaterials = [];
    private SceneObject? _costume;
    private SceneObject? _skin;
    private SceneObject? _hair;
    private Color _skinTone;
    private CharacterFaceConfig? _faceConfig;
    private CharacterHairColorConfig? _hairColorConfig;

    /// <summary>
    /// Only the parts are removed; the colour fields stay, and OnEnabled loads the parts again.
    /// </summary>
    protected override void OnDisabled()
    {
        SetBodyPart(ref _costume, null);
        SetBodyPart(ref _skin, null);
        SetBodyPart(ref _hair, null);
    }

    /// <summary>
    /// Catches materials no longer on a renderer, such as a skin material that SkinOverrideMaterial
    /// replaced, which DestroyBodyPart doesn't find.
    /// </summary>
    protected override void OnDestroyed()
    {
        foreach (var material in _instancedMaterials)
            material.Destroy();
        _instancedMaterials.Clear();
    }

    private static Renderer? RendererOf(SceneObject? part) => part?.GetInChildren<Renderer>(includeInactive: true);

    private void ApplyHairStyle(CharacterHairStyleConfig config)
    {
        SetBodyPart(ref _hair, config.HairAsset);
        // The style's own colours come first, so that the selected hair colour can then overwrite
        // one channel.
        config.ColorSet.ApplyTo(OwnMaterialOf(_hair));
        UpdateHairColor();
    }

    private void ApplyOutfit(CharacterOutfitConfig config)
    {
        SetBodyPart(ref _costume, config.OutfitAsset);
        SetBodyPart(ref _skin, config.SkinAsset);
        config.OutfitColorSet.ApplyTo(OwnMaterialOf(_costume));
        SetBodyPartColor(_skin, CharacterBodyPartColorSet.RedPropId, _skinTone);
        UpdateFaceColors();
        OverrideSkinMaterial();
    }

    private void ApplySkinTone(CharacterSkinToneConfig config)
    {
        _skinTone = config.Color;
        SetBodyPartColor(_skin, CharacterBodyPartColorSet.RedPropId, _skinTone);
        OverrideSkinMaterial();
    }

    private void ApplyHairColor(CharacterHairColorConfig config)
    {
        _hairColorConfig = config;
        UpdateHairColor();
    }

    private void ApplyFace(CharacterFaceConfig config)
    {
        _faceConfig = config;
        UpdateFaceColors();
    }

    private void UpdateHairColor()
    {
        if (_hairColorConfig == null)
            return;
        // The two kinds of shader name the hair colour differently: _Color1 in the new one,
        // _ColorR otherwise.
        var isNewShader = _hair?.GetInChildren<SkinnedMeshRenderer>(includeInactive: true)?.Material?.Shader == NewCharacterShader;
        SetBodyPartColor(_hair, isNewShader ? NewCharacterShaderChannel1 : CharacterBodyPartColorSet.RedPropId, _hairColorConfig.Color);
    }

    private void UpdateFaceColors()
    {
        if (_faceConfig?.On(_skinTone, IsFemale) is not { } colors)
            return;
        // The red channel is left out, because it holds the skin tone, which ApplyOutfit and
        // ApplySkinTone set themselves.
        SetBodyPartColor(_skin, CharacterBodyPartColorSet.GreenPropId, colors.GreenChannel);
        SetBodyPartColor(_skin, CharacterBodyPartColorSet.BluePropId, colors.BlueChannel);
        SetBodyPartColor(_skin, CharacterBodyPartColorSet.AlphaPropId, colors.AlphaChannel);
    }

    /// <summary>
    /// Called after the colours are set, so that the renderer ends up with the override material.
    /// </summary>
    private void OverrideSkinMaterial()
    {
        if (SkinOverrideMaterial != null)
            RendererOf(_skin)?.Material = SkinOverrideMaterial;
    }

    /// <summary>
    /// A null template just empties the slot. The old part is destroyed first, since the slot is
    /// about to be overwritten.
    /// </summary>
    private void SetBodyPart(ref SceneObject? slot, Template? template)
    {
        if (slot != null)
            DestroyBodyPart(slot);
        slot = template?.Instantiate(SceneObject);
        if (slot == null)
            return;
        slot.SetLayerOfSubtree(SceneObject.Layer);
        slot.GetInChildren<SkinnedMeshRenderer>(includeInactive: true).AssignBones(RootBone);
        foreach (var attachment in slot.GetAllInChildren<CustomizationAttachment>(includeInactive: true))
            attachment.Initialize(this);
        if (SceneObject.GetInParents<WorldObjectComponent>() is { } owner)
            WorldAssetService.RegisterLoadedRenderers(owner.EntityId);
    }

    private void SetBodyPartColor(SceneObject? part, ShaderProperty property, Color color) =>
        OwnMaterialOf(part)?.Values.Set(property, color);

    private Material? OwnMaterialOf(SceneObject? part)
    {
        var material = RendererOf(part)?.OwnMaterial();
        if (material != null)
            _instancedMaterials.Add(material);
        return material;
    }

    private void DestroyBodyPart(SceneObject part)
    {
        // Only a material in the set is destroyed; one that this view didn't create, such as
        // SkinOverrideMaterial, must survive.
        if (RendererOf(part)?.Material is { } material && _instancedMaterials.Remove(material))
            material.Destroy();
        // The part is hidden at once, because a portrait may be taken before the frame ends.
        part.ActiveSelf = false;
        part.Destroy();
    }
}
