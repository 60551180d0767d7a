namespace Pallmere.Content.People;

/// <summary>Clothes with the skin that they leave visible.</summary>
public sealed record Outfit(BodyPart Clothes, BodyPart Skin);
