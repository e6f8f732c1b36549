/*
 * Holds one retain on the backend's ticket for as long as this object lives.
 */
#include "game/TournamentTicket.h"

TournamentTicket::TournamentTicket(ParseHandle ticket): ticketObject(parse_Retain(ticket)) {}

TournamentTicket::~TournamentTicket() { parse_Release(ticketObject); }
