/// <summary>Something that the player does. One request changes his progress on the server.</summary>
/// <param name="Name">Chooses this deed for a run.</param>
/// <param name="Method">The server's method that is called.</param>
/// <param name="Go">Leads the player from the lobby to the last button.</param>
/// <param name="Press">Presses that button.</param>
/// <param name="Progress">What the player must have before, as for <see cref="PlayedGame.ComeBack"/>. Null if a veteran has all that is needed.</param>
/// <param name="ComesByItself">Whether the deed is news in the lobby, which may send the request at once. So the line must be bad before the game starts.</param>
/// <param name="Once">Whether the player can't do the same again, so that it must not be lost.</param>
/// <param name="Or">The name of the deed that comes of it if the player can't call off in time what he has begun.</param>
sealed record Deed(string Name, string Method, Action<PlayedGame> Go, Action<PlayedGame> Press, string? Progress = null, bool ComesByItself = false,
    bool Once = false, string? Or = null);
