/*
 * Gives the generic multi-text component one entry type per kind of label; the behaviour is
 * inherited.
 */
namespace Com.Tarvosk.Core.Frontend.Localization;

public sealed class UiTextEntry : LabelEntry;

public sealed class MeshTextEntry : LabelEntry;

[Spare]
public sealed class MultiLocalizeUiTextComponent : MultiLocalizationComponent<UiTextEntry>;

public sealed class MultiLocalizeMeshTextComponent : MultiLocalizationComponent<MeshTextEntry>;
