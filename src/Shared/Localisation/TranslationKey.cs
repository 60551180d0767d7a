namespace Modules.Translation;

public readonly record struct TranslationKey(string Key);
